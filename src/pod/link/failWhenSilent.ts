/** A transfer that shows nothing for so long is dead, whatever the phone still hopes. */
const LONGEST_SILENCE_MS = 120_000;

/** Fails when `work` neither ends nor calls `heard` for two minutes. */
export const failWhenSilent = <Result>(work: (heard: () => void) => Promise<Result>): Promise<Result> =>
  new Promise((resolve, reject) => {
    let isOver = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const end = (settle: () => void) => {
      isOver = true;
      clearTimeout(timer);
      settle();
    };
    const heard = () => {
      clearTimeout(timer);
      if (!isOver) {
        timer = setTimeout(
          () => end(() => reject(new Error('The pod has stopped answering'))),
          LONGEST_SILENCE_MS,
        );
      }
    };
    heard();
    work(heard).then(
      (result) => end(() => resolve(result)),
      (error) => end(() => reject(error)),
    );
  });
