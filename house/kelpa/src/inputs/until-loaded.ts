/** Between two attempts, in ms. */
const PAUSE = 2000;

/** Tries to load a piece of code until it is there: a failure would take the whole page down. */
export async function untilLoaded<T>(load: () => Promise<T>): Promise<T> {
  for (;;) {
    try {
      return await load();
    } catch {
      await new Promise((resolve) => setTimeout(resolve, PAUSE));
    }
  }
}
