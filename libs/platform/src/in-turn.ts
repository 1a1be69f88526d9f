const queues = new Map<string, Promise<unknown>>();

/** Jobs of one name follow one another, whoever starts them and however the one before has ended. */
export function inTurn<Result>(name: string, job: () => Promise<Result>): Promise<Result> {
  const result = (queues.get(name) ?? Promise.resolve()).then(job);
  queues.set(
    name,
    result.catch(() => undefined),
  );
  return result;
}
