/** Who waits longer for the server wonders whether anything happens. */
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

/** Notes a request for as long as it takes too long. */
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

/** For the one who shows it. */
export const listenToSlowness = (listener: typeof tell) => {
  tell = listener;
};
