import type { CountedItem, UncountedItem } from './counted-item';
import { isShort } from './is-short';

interface Line {
  /** Tells lines of one product apart, which have nothing else of their own. */
  lineKey: string;
}

export function withLines<Item extends CountedItem | UncountedItem>(
  items: Item[],
): (Item & Line)[] {
  const times = new Map<string, number>();
  return items.map((item) => {
    const sku = String(item.sku);
    const time = (times.get(sku) ?? 0) + 1;
    times.set(sku, time);
    return { ...item, lineKey: `${sku} ${time}` };
  });
}

/** A line that goes back to the supplier, in part or as a whole. */
export type ReturnedItem = (CountedItem | UncountedItem) & Line & { refusalReasonCode?: string };

/** The reason for a line, once there is one. Lies on the device until the invoice is decided. */
export interface Choice {
  /** The line's key. */
  line: string;
  refusalReasonCode?: string;
}

/** What is short or was never counted, in the order of the choices made so far. */
export function returnedLines(
  counted: CountedItem[],
  uncounted: UncountedItem[],
  choices: Choice[] = [],
): ReturnedItem[] {
  const lines = new Map<string, ReturnedItem>(
    withLines([...counted.filter(isShort), ...uncounted]).map((item) => [item.lineKey, item]),
  );
  const chosen = choices.flatMap(({ line, refusalReasonCode }) => {
    const item = lines.get(line);
    lines.delete(line);
    return item ? { ...item, refusalReasonCode } : [];
  });
  return [...chosen, ...lines.values()];
}
