import { NO_ANSWER } from '@mobile/platform';
import type { ReadFrom } from './fetch-once';
import { runBatch } from './run-batch';
import { TimeoutError, withTimeout } from './with-timeout';

const TIMEOUT_SECONDS = 10;

/**
 * Fetches something for each item, a few at a time. Answers may be missing: after a time-out no further call is made. A
 * call that hangs is aborted, since it would hold up the page's other calls.
 */
export async function fetchForEach<Item, Found>(
  readFrom: ReadFrom,
  items: readonly Item[],
  fetchItem: (readFrom: ReadFrom, item: Item) => Promise<Found | undefined>,
): Promise<Found[]> {
  const all: Found[] = [];
  /** Gives a status for `runBatch`, which stops after `NO_ANSWER` alone. */
  const fetchOne = async (item: Item) => {
    const controller = new AbortController();
    try {
      const found = await withTimeout(
        TIMEOUT_SECONDS,
        fetchItem((client) => readFrom(client, controller.signal), item),
      );
      if (found !== undefined) all.push(found);
      return { status: found === undefined ? 404 : 200 };
    } catch (error) {
      console.error((error as Error).message);
      return { status: error instanceof TimeoutError ? NO_ANSWER : 404 };
    } finally {
      controller.abort();
    }
  };
  await runBatch(items, fetchOne, { order: 'in parallel' });
  return all;
}
