interface Answer {
  status: number;
}

interface BatchSettings<Result extends Answer> {
  /** "one by one" waits for each answer; "together" has a few calls under way. */
  order: 'together' | 'one by one';
  /** What counts as done; by default every answer that is no refusal. */
  isDone?(answer: Result): boolean;
}

export interface Batch<Item> {
  done: Item[];
  failed: Item[];
}

/** More would only wait in the phone, while the time that each has for its answer runs out. */
const AT_ONCE = 6;

/** Makes one call for each item. What fails, or breaks down, keeps nothing else from being tried. */
export async function runBatch<Item, Result extends Answer>(
  items: readonly Item[],
  call: (item: Item) => Promise<Result>,
  { order, isDone = ({ status }) => status < 400 }: BatchSettings<Result>,
): Promise<Batch<Item>> {
  const outcomes: boolean[] = [];
  const brokeDown = (error: unknown) => {
    console.error(error);
    return false;
  };
  const left = items.entries();
  async function work() {
    for (const [at, item] of left) outcomes[at] = await call(item).then(isDone, brokeDown);
  }
  await Promise.all(Array.from({ length: order === 'together' ? AT_ONCE : 1 }, work));
  return {
    done: items.filter((_, at) => outcomes[at]),
    failed: items.filter((_, at) => !outcomes[at]),
  };
}
