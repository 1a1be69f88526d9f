import { NO_ANSWER } from '@mobile/platform';
import { UnknownOutcomeError } from './write';

interface Answer {
  status: number;
}

interface BatchSettings<Item, Result extends Answer> {
  /** "one by one" waits for each answer; "in parallel" has a few calls under way. */
  order: 'in parallel' | 'one by one';
  /** By default every answer that is no refusal. */
  isDone?(answer: Result): boolean;
  /** Names an item, so that the next try recognises it. Needed if that try is given copies of the items. */
  keyOf?(item: Item): unknown;
  /** Stands in the console before the error of a call that broke down. */
  log?: string;
}

export interface Batch<Item> {
  done: Item[];
  /** What is still to be done, whether it went out or not. */
  failed: Item[];
  /** The part of `failed` that never went out, because an earlier call got no answer. */
  unsent: Item[];
}

/** More calls would only wait in the phone while their time for an answer runs out. */
const CONCURRENCY = 6;

/** Keys of items whose last call got no answer. They come last at the next try, so as not to block all others. */
const unanswered = new Set<unknown>();

/**
 * Makes one call for each item. A call that is refused or breaks down stops no other. After one without an answer no
 * new call begins: the user would wait a minute for each.
 */
export async function runBatch<Item, Result extends Answer>(
  items: readonly Item[],
  call: (item: Item) => Promise<Result>,
  {
    order,
    isDone = ({ status }) => status < 400,
    keyOf = (item) => item,
    log = 'Call failed: ',
  }: BatchSettings<Item, Result>,
): Promise<Batch<Item>> {
  /** Whether each item is done, by its position. Missing for those that never went out. */
  const outcomes: boolean[] = [];
  let hasNoAnswer = false;
  const wasUnanswered = ([, item]: [number, Item]) => unanswered.has(keyOf(item));
  const entries = [...items.entries()];
  /** All workers take their next item from this one iterator. */
  const queue = [
    ...entries.filter((entry) => !wasUnanswered(entry)),
    ...entries.filter(wasUnanswered),
  ].values();

  async function send(item: Item): Promise<boolean> {
    const noteNoAnswer = () => {
      hasNoAnswer = true;
      unanswered.add(keyOf(item));
    };
    unanswered.delete(keyOf(item));
    try {
      const answer = await call(item);
      if (answer.status === NO_ANSWER) noteNoAnswer();
      return isDone(answer);
    } catch (error) {
      console.error(log, error);
      if (error instanceof UnknownOutcomeError) noteNoAnswer();
      return false;
    }
  }
  async function work() {
    for (const [index, item] of queue) {
      outcomes[index] = await send(item);
      if (hasNoAnswer) return;
    }
  }
  await Promise.all(Array.from({ length: order === 'in parallel' ? CONCURRENCY : 1 }, work));
  return {
    done: items.filter((_, index) => outcomes[index]),
    failed: items.filter((_, index) => !outcomes[index]),
    unsent: items.filter((_, index) => outcomes[index] === undefined),
  };
}
