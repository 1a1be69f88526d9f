import type { CountedItem, UncountedItem } from './counted-item';
import { isShort } from './is-short';

/** A line that goes back to the supplier, in part or as a whole. */
export type ReturnedItem = (CountedItem | UncountedItem) & {
  /** Tells lines of one product apart. */
  line: string;
  refusalReasonCode?: string;
};

/** The reason for a line, once there is one. Lies on the device until the invoice is decided. */
export type Choice = Pick<ReturnedItem, 'line' | 'refusalReasonCode'>;

/** What is short or was never counted, in the order of the choices made so far. */
export function returnedLines(
  counted: CountedItem[],
  uncounted: UncountedItem[],
  choices: Choice[] = [],
): ReturnedItem[] {
  const times = new Map<string, number>();
  const lines = new Map<string, ReturnedItem>();
  for (const item of [...counted.filter(isShort), ...uncounted]) {
    const sku = String(item.sku);
    const time = (times.get(sku) ?? 0) + 1;
    times.set(sku, time);
    lines.set(`${sku} ${time}`, { ...item, line: `${sku} ${time}` });
  }
  const chosen = choices.flatMap((choice) => {
    const item = lines.get(choice.line);
    lines.delete(choice.line);
    return item ? { ...item, ...choice } : [];
  });
  return [...chosen, ...lines.values()];
}
