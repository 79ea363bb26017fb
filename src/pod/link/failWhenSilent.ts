import { Silence } from '@/platform/device/Silence';

/** A transfer without any progress for this long has failed. */
export const MAX_SILENCE_MS = 120_000;

/** Rejects by a `Silence` when `work` neither ends nor calls `heard` for two minutes, or for the given time. */
export const failWhenSilent = <Result>(
  work: (heard: () => void) => Promise<Result>,
  maxSilenceMs = MAX_SILENCE_MS,
): Promise<Result> =>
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
        timer = setTimeout(() => end(() => reject(new Silence('No answer came in time'))), maxSilenceMs);
      }
    };
    heard();
    work(heard).then(
      (result) => end(() => resolve(result)),
      (error) => end(() => reject(error)),
    );
  });
