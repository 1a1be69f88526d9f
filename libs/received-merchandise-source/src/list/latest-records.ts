import { clock } from '@mobile/platform';
import { type CountedItem, skuOf } from '../count/counted-item';

/** That a product was taken out of the counted list. Lies on the device with the counts that nobody has yet. */
export interface Removal {
  sku: number;
  /**
   * When the count that the user saw had been made, as ISO text: what a colleague has counted since isn't meant, and
   * their clock may be late.
   */
  at: string;
}

export const timeOf = (text?: string): number => Date.parse(text ?? '') || 0;

/** For what replaces a record: later than that in any case, however far the clocks of two phones differ. */
export const nowAfter = (replaced?: CountedItem): string =>
  new Date(Math.max(clock.now().getTime(), timeOf(replaced?.timeAddedList) + 1)).toISOString();

/** Of each product the latest record, newest first; none where it was removed later. */
export function latestRecords(records: CountedItem[], removed: Removal[]): CountedItem[] {
  const removedAt = new Map(removed.map(({ sku, at }) => [sku, timeOf(at)]));
  const latest = new Map<number, CountedItem>();
  for (const record of records) {
    const time = timeOf(record.timeAddedList);
    const sku = skuOf(record);
    const known = latest.get(sku);
    const isGone = (removedAt.get(sku) ?? -1) >= time;
    if (!isGone && (!known || time > timeOf(known.timeAddedList))) latest.set(sku, record);
  }
  return [...latest.values()].sort((a, b) => timeOf(b.timeAddedList) - timeOf(a.timeAddedList));
}
