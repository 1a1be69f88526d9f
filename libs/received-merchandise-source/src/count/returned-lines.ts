import { productKey } from '../invoice/joined-lines';
import type { CountedItem, UncountedItem } from './counted-item';
import { isShort } from './is-short';

/** Goes back to the supplier, in part or as a whole. Goods that never came go back on paper alone. */
export type ReturnedItem = (CountedItem | UncountedItem) & { refusalReasonCode?: string };

/** Lies on the device until the invoice is decided. */
export interface ReasonChoice {
  /** Its `productKey`. */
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
    [...counted.filter(isShort), ...uncounted].map((item) => [productKey(item), item]),
  );
  const chosen = choices.flatMap(({ line, refusalReasonCode }) => {
    const item = lines.get(line);
    lines.delete(line);
    return item ? { ...item, refusalReasonCode } : [];
  });
  return [...chosen, ...lines.values()];
}
