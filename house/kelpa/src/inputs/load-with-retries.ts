/** Between two attempts, in ms. */
const RETRY_DELAY_MS = 2000;

/** Tries to load a piece of code until it is there: a failure would take the whole page down. */
export async function loadWithRetries<T>(load: () => Promise<T>): Promise<T> {
  for (;;) {
    try {
      return await load();
    } catch {
      await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY_MS));
    }
  }
}
