import { NO_ANSWER } from '@mobile/platform';
import type { From } from './ask';
import { runBatch } from './run-batch';
import { TooLate, within } from './within';

/** Seconds for one of many. */
const PATIENCE = 10;

/**
 * What can be had anew of each, a few at a time, for those who can go on with what they know. Once nobody answers,
 * nothing further is asked, and what hangs is ended: it would hold up what is sent next.
 */
export async function askForEach<Item, Found>(
  from: From,
  items: readonly Item[],
  ask: (from: From, item: Item) => Promise<Found | undefined>,
): Promise<Found[]> {
  const all: Found[] = [];
  const askOne = async (item: Item) => {
    const end = new AbortController();
    try {
      const found = await within(
        PATIENCE,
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
