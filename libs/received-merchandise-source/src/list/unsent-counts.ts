import { jsonKey } from '@mobile/platform';
import type { CountedItem } from '../count/counted-item';

/** What the service doesn't have yet of a count. Lies on the device, under the count's key. */
export interface Unsent {
  counted: CountedItem[];
  /** Numbers of products whose records were removed. */
  removed: number[];
}

const NOTHING: Unsent = { counted: [], removed: [] };
const kept = jsonKey<Record<string, Unsent>>('@RMUnsent', {});

const change = (key: string, edit: (now: Unsent) => Unsent) =>
  kept.change(({ [key]: now = NOTHING, ...others }) => {
    const next = edit(now);
    return next.counted.length || next.removed.length ? { ...others, [key]: next } : others;
  });

/** What a full device can't let go of is sent once more than needed. */
const letGo = (change: Promise<unknown>) => change.catch(() => undefined);

/** It outlives the visit and the app, until the service has confirmed it. */
export const unsentCounts = {
  of: async (key: string): Promise<Unsent> => (await kept.read())[key] ?? NOTHING,

  add: (key: string, record: CountedItem) =>
    change(key, ({ counted, removed }) => ({
      counted: [record, ...counted.filter(({ sku }) => sku !== record.sku)],
      removed: removed.filter((sku) => sku !== record.sku),
    })),

  remove: (key: string, skus: ReadonlySet<number>) =>
    change(key, ({ counted, removed }) => ({
      counted: counted.filter(({ sku }) => !skus.has(sku)),
      removed: [...new Set([...removed, ...skus])],
    })),

  /** The service has this list now. What has changed since is still to be sent. */
  confirm(key: string, sent: CountedItem[]) {
    const times = new Map(sent.map(({ sku, timeAddedList }) => [sku, timeAddedList]));
    return letGo(
      change(key, ({ counted, removed }) => ({
        counted: counted.filter(({ sku, timeAddedList }) => times.get(sku) !== timeAddedList),
        removed: removed.filter((sku) => times.has(sku)),
      })),
    );
  },

  drop: (key: string) => letGo(change(key, () => NOTHING)),
};
