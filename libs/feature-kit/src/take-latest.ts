/** True while no newer run of the same call has begun. */
export type IsLatest = () => boolean;

/**
 * A call that can be made again before its answer has come. Answers arrive in any order, so each run asks `isLatest`
 * before it sets state, ends the loading flag or shows a message.
 */
export function takeLatest<Args extends unknown[], Result>(
  run: (isLatest: IsLatest, ...args: Args) => Result,
) {
  let newest = 0;
  const call = (...args: Args): Result => {
    const thisRun = ++newest;
    return run(() => thisRun === newest, ...args);
  };
  /** Makes every run under way an old one: the page is gone, or wants something else. */
  call.cancel = () => {
    newest++;
  };
  return call;
}
