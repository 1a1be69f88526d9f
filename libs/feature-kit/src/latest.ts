/** True while no newer run of the same call has begun. */
export type IsNewest = () => boolean;

/**
 * A call that can be made again before its answer has come. Answers arrive in any order, so each run asks `isNewest`
 * before it sets state, ends the loading flag or shows a message.
 */
export function latest<Args extends unknown[], Result>(
  run: (isNewest: IsNewest, ...args: Args) => Result,
) {
  let newest = 0;
  const call = (...args: Args): Result => {
    const own = ++newest;
    return run(() => own === newest, ...args);
  };
  /** Makes every run that is still under way an old one: the page is gone, or its question no longer stands. */
  call.drop = () => {
    newest++;
  };
  return call;
}
