import type { CountedItem, UncountedItem } from './counted-item';
import { isShort } from './is-short';

interface WithLineKey {
  /**
   * The product's number and a counter: nothing else tells several lines of one product apart. They are counted
   * together, so the numbers hold.
   */
  lineKey: string;
}

export function withLineKeys<Item extends CountedItem | UncountedItem>(
  items: Item[],
): (Item & WithLineKey)[] {
  const times = new Map<string, number>();
  return items.map((item) => {
    const sku = String(item.sku);
    const time = (times.get(sku) ?? 0) + 1;
    times.set(sku, time);
    return { ...item, lineKey: `${sku} ${time}` };
  });
}

/** Goes back to the supplier, in part or as a whole. Goods that never came go back on paper alone. */
export type ReturnedItem = (CountedItem | UncountedItem) &
  WithLineKey & { refusalReasonCode?: string };

/** Lies on the device until the invoice is decided. */
export interface ReasonChoice {
  /** The line's `lineKey`. */
  line: string;
  /** Absent while the line still needs one: it is noted for its place in the list. */
  refusalReasonCode?: string;
}

/** The lines that are short or were never counted. Those with a choice come first, in the order of `choices`. */
export function returnedLines(
  counted: CountedItem[],
  uncounted: UncountedItem[],
  choices: ReasonChoice[] = [],
): ReturnedItem[] {
  const lines = new Map<string, ReturnedItem>(
    withLineKeys([...counted.filter(isShort), ...uncounted]).map((item) => [item.lineKey, item]),
  );
  const chosen = choices.flatMap(({ line, refusalReasonCode }) => {
    const item = lines.get(line);
    lines.delete(line);
    return item ? { ...item, refusalReasonCode } : [];
  });
  return [...chosen, ...lines.values()];
}
