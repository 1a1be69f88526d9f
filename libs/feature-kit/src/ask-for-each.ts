import { NO_ANSWER } from '@mobile/platform';
import type { From } from './ask';
import { runBatch } from './run-batch';
import { TooLate, within } from './within';

/** Seconds for each question. */
const TIMEOUT_SECONDS = 10;

/**
 * Asks the same about each item, a few at a time, and gives the answers that came. For callers that can go on without
 * some of them. Once a question gets no answer in time, no further one is asked. A question that hangs is ended: it
 * would hold up what is sent next.
 */
export async function askForEach<Item, Found>(
  from: From,
  items: readonly Item[],
  ask: (from: From, item: Item) => Promise<Found | undefined>,
): Promise<Found[]> {
  const all: Found[] = [];
  /** Gives a status for `runBatch`, which stops after `NO_ANSWER` alone. */
  const askOne = async (item: Item) => {
    const end = new AbortController();
    try {
      const found = await within(
        TIMEOUT_SECONDS,
        ask((client) => from(client, end.signal), item),
      );
      if (found !== undefined) all.push(found);
      return { status: found === undefined ? 404 : 200 };
    } catch (error) {
      console.error((error as Error).message);
      return { status: error instanceof TooLate ? NO_ANSWER : 404 };
    } finally {
      end.abort();
    }
  };
  await runBatch(items, askOne, { order: 'together' });
  return all;
}
