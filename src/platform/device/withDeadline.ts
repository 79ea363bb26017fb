import { Silence } from './Silence';

/**
 * Runs a task, and aborts its signal after `ms` or when the outer signal is aborted. A task that makes progress can
 * call `allow` to get more time, counted from that call.
 */
export const withDeadline = async <Result>(
  ms: number,
  outer: AbortSignal | undefined,
  run: (signal: AbortSignal, allow: (ms: number) => void) => Promise<Result>,
) => {
  const controller = new AbortController();
  const giveUp = () => controller.abort();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isTooLate = false;
  const allow = (time: number) => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      isTooLate = true;
      giveUp();
    }, time);
  };
  allow(ms);
  outer?.addEventListener('abort', giveUp);
  try {
    if (outer?.aborted) {
      giveUp();
    }
    return await run(controller.signal, allow);
  } catch (error) {
    throw isTooLate ? new Silence('Nothing came in time') : error;
  } finally {
    clearTimeout(timer);
    outer?.removeEventListener('abort', giveUp);
  }
};
