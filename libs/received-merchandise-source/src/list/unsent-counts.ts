import { inTurn, jsonKey } from '@mobile/platform';
import { type CountedItem, skuOf } from '../count/counted-item';
import { type Removal, timeOf } from './latest-records';

/** What the service doesn't have yet of a count. Lies on the device, under the count's key. */
export interface Unsent {
  counted: CountedItem[];
  removed: Removal[];
}

/** Versions before this one kept no more of a removal than the product's number. */
interface Kept {
  counted: CountedItem[];
  removed: (Removal | number)[];
}

const NOTHING: Unsent = { counted: [], removed: [] };
const kept = jsonKey<Record<string, Kept>>('@RMUnsent', {}, { of: 'store' });
/** What isn't in `kept` yet: so short a text that it is written before the next screen is drawn. */
const newest = jsonKey<Record<string, Kept>>('@RMUnsentNewest', {}, { of: 'store' });

/** The two change one after the other, or a record could fall between them. */
const inQueue = <Result>(job: () => Promise<Result>) => inTurn('unsent counts', job);

/** Nobody knows when it was removed: whatever was counted since must not go. */
const readKept = ({ counted, removed }: Kept = NOTHING): Unsent => ({
  counted,
  removed: removed.map((it) => (typeof it === 'number' ? { sku: it, at: '' } : it)),
});

function after(earlier: Kept | undefined, change: Kept): Unsent {
  const { counted, removed } = readKept(change);
  const before = readKept(earlier);
  const changed = new Set([...removed, ...counted].map(skuOf));
  return {
    counted: [...counted, ...before.counted.filter((it) => !changed.has(skuOf(it)))],
    removed: [...removed, ...before.removed.filter(({ sku }) => !changed.has(sku))],
  };
}

const add = (key: string, change: Unsent) =>
  inQueue(() => newest.change((now) => ({ ...now, [key]: after(now[key], change) })));

async function gather(): Promise<void> {
  const changes = Object.entries(await newest.read());
  if (changes.length === 0) return;
  await kept.change((now) => {
    const next = { ...now };
    for (const [key, change] of changes) next[key] = after(now[key], change);
    return next;
  });
  await newest.write({});
}

/** What a full device can't let go of is sent once more than needed. */
const reduce = (key: string, edit: (now: Unsent) => Unsent) =>
  inQueue(async () => {
    await gather();
    await kept.change(({ [key]: now, ...others }) => {
      const next = edit(readKept(now));
      return next.counted.length || next.removed.length ? { ...others, [key]: next } : others;
    });
  }).catch(() => undefined);

/** It outlives the visit and the app, until the service has confirmed it. */
export const unsentCounts = {
  of: (key: string): Promise<Unsent> =>
    inQueue(async () => after((await kept.read())[key], (await newest.read())[key] ?? NOTHING)),

  record: (key: string, record: CountedItem) => add(key, { counted: [record], removed: [] }),

  remove: (key: string, removed: Removal[]) => add(key, { counted: [], removed }),

  /** To be called now and then, so that what is written at each count stays short. */
  gather: () => inQueue(gather),

  /** The service has this list now. What has changed since is still to be sent. */
  confirm(key: string, sent: CountedItem[]) {
    const times = new Map(sent.map((it) => [skuOf(it), timeOf(it.timeAddedList)]));
    return reduce(key, ({ counted, removed }) => ({
      counted: counted.filter((it) => timeOf(it.timeAddedList) > (times.get(skuOf(it)) ?? -1)),
      removed: removed.filter(({ sku, at }) => timeOf(at) >= (times.get(sku) ?? Number.NaN)),
    }));
  },

  drop: (key: string) => reduce(key, () => NOTHING),
};
