/** Runs side work at most once a second, so that it does not slow down the main work. */
export const atMostOnceASecond = (work: () => void) => {
  let doneAt = Number.NEGATIVE_INFINITY;
  return () => {
    const now = Date.now();
    // `Math.abs`, since the phone's clock may have been set back.
    if (Math.abs(now - doneAt) >= 1000) {
      doneAt = now;
      work();
    }
  };
};
