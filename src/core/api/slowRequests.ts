/** After this time the user is told that the app is still waiting for the server. */
const PATIENCE_MS = 1500;

let count = 0;
let tell: (isAnySlow: boolean) => void = () => {};

const change = (by: 1 | -1) => {
  const wasAny = count > 0;
  count += by;
  if (count > 0 !== wasAny) {
    tell(count > 0);
  }
};

/** Counts a request as slow from `PATIENCE_MS` until it ends. */
export const noteSlowness = <Answer>(request: Promise<Answer>): Promise<Answer> => {
  let isSlow = false;
  const timer = setTimeout(() => {
    isSlow = true;
    change(1);
  }, PATIENCE_MS);
  return request.finally(() => {
    clearTimeout(timer);
    if (isSlow) {
      change(-1);
    }
  });
};

/** Only one listener at a time: the app shell's. */
export const listenToSlowness = (listener: typeof tell) => {
  tell = listener;
};
