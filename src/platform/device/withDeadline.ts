import { TimeoutError } from './TimeoutError';

/**
 * Runs a task, and aborts its signal after `ms` or when the outer signal is aborted. A task that makes progress can
 * call `extendDeadline` to get more time, counted from that call.
 */
export const withDeadline = async <Result>(
  ms: number,
  outer: AbortSignal | undefined,
  run: (signal: AbortSignal, extendDeadline: (ms: number) => void) => Promise<Result>,
) => {
  const controller = new AbortController();
  const abort = () => controller.abort();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isTooLate = false;
  const extendDeadline = (time: number) => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      isTooLate = true;
      abort();
    }, time);
  };
  extendDeadline(ms);
  outer?.addEventListener('abort', abort);
  try {
    if (outer?.aborted) {
      abort();
    }
    return await run(controller.signal, extendDeadline);
  } catch (error) {
    throw isTooLate ? new TimeoutError('Nothing came in time') : error;
  } finally {
    clearTimeout(timer);
    outer?.removeEventListener('abort', abort);
  }
};
