import { Silence } from './Silence';

/**
 * Runs what takes a signal, and gives it up when the outer signal falls or the time is over. Work that gets on
 * can `allow` itself more time from then on.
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
