import type { CountedItem, Pass } from './counted-item';

interface Progress {
  /** Of the invoice, as `joinLines` gives them. */
  lines: number;
  /** `countIsLower` marks a line of which less was counted than invoiced. */
  counted: Pick<CountedItem, 'countIsLower'>[];
  /** Lines that nobody has counted. `counted` doesn't tell: a product in two units has one record. */
  uncounted: number;
  pass: Pass;
  isWeighed: boolean;
  /** A quantity is typed, or a new expiry date for an earlier count. */
  isTyped: boolean;
}

/**
 * Whether the count screen lets the user go on to the `next` product, or `save` the count and see the list. The first
 * of several lines offers only `next`, an invoice with one line only `save`.
 */
export function allowedSteps({ lines, counted, uncounted, pass, isWeighed, isTyped }: Progress) {
  const isRecount = pass === 'recount';
  // In the recount pieces have to be typed anew, while a weight can be confirmed as it was.
  const isNumberMissing = isRecount && !isWeighed && !isTyped;
  // A product in two units has one record, so "next" then stays on offer.
  const areAllCounted = counted.length >= lines;
  const isAnythingShort = uncounted > 0 || counted.some(({ countIsLower }) => countIsLower);
  // In the recount an empty field is passed over only while there are fewer records than lines.
  const isNextWanted = isRecount
    ? isAnythingShort && !(areAllCounted && isNumberMissing)
    : !areAllCounted;
  return {
    next: lines !== 1 && isNextWanted,
    save: !isNumberMissing && (counted.length > 0 || lines <= 1),
  };
}
