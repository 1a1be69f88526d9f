import { NO_ANSWER } from '@mobile/platform';
import { runBatch } from './run-batch';
import { TooLate, within } from './within';

/** Seconds for one of many. */
const PATIENCE = 10;

/**
 * What can be had anew of each, a few at a time, for those who can go on with what they know. Once nobody answers,
 * nothing further is asked.
 */
export async function askForEach<Item, Found>(
  items: readonly Item[],
  ask: (item: Item) => Promise<Found | undefined>,
): Promise<Found[]> {
  const all: Found[] = [];
  const askOne = async (item: Item) => {
    try {
      const found = await within(PATIENCE, ask(item));
      if (found !== undefined) all.push(found);
      return { status: found === undefined ? 404 : 200 };
    } catch (error) {
      console.error((error as Error).message);
      return { status: error instanceof TooLate ? NO_ANSWER : 404 };
    }
  };
  await runBatch(items, askOne, { order: 'together' });
  return all;
}
