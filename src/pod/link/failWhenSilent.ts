import { Silence } from '@/platform/device/Silence';

/** A transfer without any progress for this long has failed. */
export const MAX_SILENCE_MS = 120_000;

/**
 * Rejects with a `Silence` when `work` neither ends nor calls `heard` for `maxSilenceMs`. If that is a function, it
 * is asked for the limit anew at each call of `heard`.
 */
export const failWhenSilent = <Result>(
  work: (heard: () => void) => Promise<Result>,
  maxSilenceMs: number | (() => number) = MAX_SILENCE_MS,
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
        const limit = typeof maxSilenceMs === 'number' ? maxSilenceMs : maxSilenceMs();
        timer = setTimeout(() => end(() => reject(new Silence('No answer came in time'))), limit);
      }
    };
    heard();
    work(heard).then(
      (result) => end(() => resolve(result)),
      (error) => end(() => reject(error)),
    );
  });
