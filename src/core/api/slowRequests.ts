/** After this time the user is told that the app is still waiting for the server. */
const SLOW_AFTER_MS = 1500;

let slowCount = 0;
let onSlowChange: (isAnySlow: boolean) => void = () => {};

const changeSlowCount = (by: 1 | -1) => {
  const wasAnySlow = slowCount > 0;
  slowCount += by;
  const isAnySlow = slowCount > 0;
  if (isAnySlow !== wasAnySlow) {
    onSlowChange(isAnySlow);
  }
};

/** Counts a request as slow from `SLOW_AFTER_MS` until it ends. */
export const trackSlowRequest = <Answer>(request: Promise<Answer>): Promise<Answer> => {
  let isSlow = false;
  const timer = setTimeout(() => {
    isSlow = true;
    changeSlowCount(1);
  }, SLOW_AFTER_MS);
  return request.finally(() => {
    clearTimeout(timer);
    if (isSlow) {
      changeSlowCount(-1);
    }
  });
};

/** Sets the only listener, which belongs to the app shell. */
export const listenToSlowRequests = (listener: typeof onSlowChange) => {
  onSlowChange = listener;
};
