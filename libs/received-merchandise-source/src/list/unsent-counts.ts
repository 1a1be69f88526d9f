import { jsonKey, runExclusive } from '@mobile/platform';
import { type CountedItem, skuOf } from '../count/counted-item';
import { type Removal, timeOf, timesBySku } from './latest-records';

/** What the service doesn't have yet of one invoice's count. */
export interface Unsent {
  counted: CountedItem[];
  removed: Removal[];
}

/** As it lies on the device, by the count's key. Older versions kept only the product's number of a removal. */
interface StoredUnsent {
  counted: CountedItem[];
  removed: (Removal | number)[];
}

const NOTHING: Unsent = { counted: [], removed: [] };
const stored = jsonKey<Record<string, StoredUnsent>>('@RMUnsent', {}, { owner: 'store' });
/** The changes since `stored` was last written: so short that they are written before the next screen is drawn. */
const journal = jsonKey<Record<string, StoredUnsent>>('@RMUnsentNewest', {}, { owner: 'store' });

/** One job at a time: a record that moves from `journal` to `stored` must not get lost in between. */
const enqueue = <Result>(job: () => Promise<Result>) => runExclusive('unsent counts', job);

/** Older versions don't say when a removed product was counted: the empty `at` spares the service's record. */
const upgradeStored = ({ counted, removed }: StoredUnsent = NOTHING): Unsent => ({
  counted,
  removed: removed.map((removal) =>
    typeof removal === 'number' ? { sku: removal, at: '' } : removal,
  ),
});

function withChange(earlier: StoredUnsent | undefined, change: StoredUnsent): Unsent {
  const { counted, removed } = upgradeStored(change);
  const before = upgradeStored(earlier);
  const changed = new Set([...removed, ...counted].map(skuOf));
  return {
    counted: [...counted, ...before.counted.filter((record) => !changed.has(skuOf(record)))],
    removed: [...removed, ...before.removed.filter(({ sku }) => !changed.has(sku))],
  };
}

const add = (key: string, change: Unsent) =>
  enqueue(() => journal.change((now) => ({ ...now, [key]: withChange(now[key], change) })));

async function flushJournal(): Promise<void> {
  const changes = Object.entries(await journal.read());
  if (changes.length === 0) return;
  await stored.change((now) => {
    const next = { ...now };
    for (const [key, change] of changes) next[key] = withChange(now[key], change);
    return next;
  });
  await journal.write({});
}

/** If the device is too full for this, the changes are sent once more than needed. */
const update = (key: string, edit: (now: Unsent) => Unsent) =>
  enqueue(async () => {
    await flushJournal();
    await stored.change(({ [key]: now, ...others }) => {
      const next = edit(upgradeStored(now));
      return next.counted.length || next.removed.length ? { ...others, [key]: next } : others;
    });
  }).catch(() => undefined);

/** The changes that the service hasn't confirmed. They outlive the visit and the app. */
export const unsentCounts = {
  read: (key: string): Promise<Unsent> =>
    enqueue(async () =>
      withChange((await stored.read())[key], (await journal.read())[key] ?? NOTHING),
    ),

  record: (key: string, record: CountedItem) => add(key, { counted: [record], removed: [] }),

  remove: (key: string, removed: Removal[]) => add(key, { counted: [], removed }),

  /** Call it now and then, so that what is written at each count stays short. */
  flushJournal: () => enqueue(flushJournal),

  /** The service has the list `sent`: only later changes are still unsent. */
  confirm(key: string, sent: CountedItem[]) {
    const sentTimes = timesBySku(sent);
    return update(key, ({ counted, removed }) => ({
      counted: counted.filter((record) => {
        const sentTime = sentTimes.get(skuOf(record));
        return sentTime === undefined || timeOf(record.timeAddedList) > sentTime;
      }),
      // A removal is still unsent if the list has the removed record.
      removed: removed.filter(({ sku, at }) => {
        const sentTime = sentTimes.get(sku);
        return sentTime !== undefined && timeOf(at) >= sentTime;
      }),
    }));
  },

  drop: (key: string) => update(key, () => NOTHING),
};
