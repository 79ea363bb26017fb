/** Runs what takes a signal, and gives it up when the outer signal falls or the time is over. */
export const withDeadline = async <Result>(
  ms: number,
  outer: AbortSignal | undefined,
  run: (signal: AbortSignal) => Promise<Result>,
) => {
  const controller = new AbortController();
  const giveUp = () => controller.abort();
  const timer = setTimeout(giveUp, ms);
  outer?.addEventListener('abort', giveUp);
  try {
    if (outer?.aborted) {
      giveUp();
    }
    return await run(controller.signal);
  } finally {
    clearTimeout(timer);
    outer?.removeEventListener('abort', giveUp);
  }
};
