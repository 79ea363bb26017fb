/** Returns a function that runs tasks one after the other. A task that fails does not stop the next. */
export const createTaskQueue = () => {
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(work: () => Promise<Result>) => {
    const result = last.then(work);
    last = result.catch(() => {});
    return result;
  };
};
