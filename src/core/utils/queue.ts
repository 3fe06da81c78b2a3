/** Returns a function that runs jobs with the same key one after another. A job that fails does not stop the next. */
export function createQueue() {
  const tails = new Map<string, Promise<unknown>>();
  return <Result>(key: string, job: () => Promise<Result>): Promise<Result> => {
    const result = (tails.get(key) ?? Promise.resolve()).then(job);
    tails.set(
      key,
      result.catch(() => {}),
    );
    return result;
  };
}
