const queues = new Map<string, Promise<unknown>>();

/** Runs jobs with the same name one after the other. If one fails, the next one still runs. */
export function runExclusive<Result>(name: string, job: () => Promise<Result>): Promise<Result> {
  const result = (queues.get(name) ?? Promise.resolve()).then(job);
  queues.set(
    name,
    result.catch(() => undefined),
  );
  return result;
}
