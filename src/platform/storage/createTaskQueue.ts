/** Returns a function that runs each task once the previous one has ended. */
export function createTaskQueue() {
  let lastTask: Promise<unknown> = Promise.resolve();
  return <Result>(task: () => Promise<Result>): Promise<Result> => {
    const result = lastTask.then(task, task);
    lastTask = result;
    return result;
  };
}
