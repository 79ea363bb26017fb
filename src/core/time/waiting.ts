export const sleep = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

/** A timer that can be cancelled. Its promise then rejects with "Cancelled". */
export const delay = (ms: number) => {
  let timer: ReturnType<typeof setTimeout>;
  let fail: (reason: Error) => void;
  const waiting = new Promise<void>((resolve, reject) => {
    timer = setTimeout(resolve, ms);
    fail = reject;
  });
  const cancel = () => {
    clearTimeout(timer);
    fail(new Error('Cancelled'));
  };
  return Object.assign(waiting, { cancel });
};
