/** Runs something once the app has nothing else to do. Not every phone's browser knows when that is. */
export const whenIdle: (run: () => void) => unknown =
  globalThis.requestIdleCallback ?? ((run) => setTimeout(run, 200));
