/** Skips what comes too soon after the last time, so that side work never slows the work itself. */
export const atMostOnceASecond = (work: () => void) => {
  let doneAt = Number.NEGATIVE_INFINITY;
  return () => {
    const now = Date.now();
    if (now - doneAt >= 1000) {
      doneAt = now;
      work();
    }
  };
};
