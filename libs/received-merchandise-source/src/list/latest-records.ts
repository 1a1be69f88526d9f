import { clock } from '@mobile/platform';
import { type CountedItem, skuOf } from '../count/counted-item';

/** A product that the user has taken out of the counted list. Lies on the device until the service knows. */
export interface Removal {
  sku: number;
  /**
   * The `timeAddedList` of the removed record, not the time of the removal: so a colleague's later record stays, even
   * if their clock is late.
   */
  at: string;
}

/** Milliseconds; 0 for a record without a time. */
export const timeOf = (text?: string): number => Date.parse(text ?? '') || 0;

/** When each product was counted, by its number. */
export const timesBySku = (list: CountedItem[]): Map<number, number> =>
  new Map(list.map((record) => [skuOf(record), timeOf(record.timeAddedList)]));

/** For a new record: always later than the replaced one, even if that phone's clock was ahead. */
export const timestampAfter = (replaced?: CountedItem): string =>
  new Date(Math.max(clock.now().getTime(), timeOf(replaced?.timeAddedList) + 1)).toISOString();

/** Of each product, newest first. Leaves out records that the user has removed. */
export function latestRecords(records: CountedItem[], removed: Removal[]): CountedItem[] {
  const removedAt = new Map(removed.map(({ sku, at }) => [sku, timeOf(at)]));
  const latest = new Map<number, CountedItem>();
  for (const record of records) {
    const time = timeOf(record.timeAddedList);
    const sku = skuOf(record);
    const known = latest.get(sku);
    const isRemoved = (removedAt.get(sku) ?? -1) >= time;
    if (!isRemoved && (!known || time > timeOf(known.timeAddedList))) latest.set(sku, record);
  }
  return [...latest.values()].sort((a, b) => timeOf(b.timeAddedList) - timeOf(a.timeAddedList));
}
