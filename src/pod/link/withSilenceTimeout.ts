import { TimeoutError } from '@/platform/device/TimeoutError';

/** A transfer without any progress for this long has failed. */
export const MAX_SILENCE_MS = 120_000;

/**
 * Rejects with a `TimeoutError` when `work` neither ends nor calls `resetTimeout` for `maxSilenceMs`. If that is a
 * function, each call of `resetTimeout` reads the limit again.
 */
export const withSilenceTimeout = <Result>(
  work: (resetTimeout: () => void) => Promise<Result>,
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
    const resetTimeout = () => {
      clearTimeout(timer);
      if (!isOver) {
        const limit = typeof maxSilenceMs === 'number' ? maxSilenceMs : maxSilenceMs();
        timer = setTimeout(() => end(() => reject(new TimeoutError('No answer came in time'))), limit);
      }
    };
    resetTimeout();
    work(resetTimeout).then(
      (result) => end(() => resolve(result)),
      (error) => end(() => reject(error)),
    );
  });
