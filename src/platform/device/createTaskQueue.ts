/** Returns a function that runs tasks one after the other. A task that fails does not stop the next. */
export const createTaskQueue = () => {
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(task: () => Promise<Result>) => {
    const result = last.then(task);
    last = result.catch(() => {});
    return result;
  };
};
