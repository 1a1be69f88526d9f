import type { Pass } from './counted-item';
import { decimal, toGrams } from './units';

interface Typed {
  /** As the field shows it. */
  typed: string;
  /** What was counted of the product before. */
  before: number;
  isWeighed: boolean;
  pass: Pass;
}

/** What the screen shows as collected. In the recount pieces are counted anew, while weights are added up. */
export function collectedOf({ typed, before, isWeighed, pass }: Typed): number {
  const amount = decimal(typed) || 0;
  return pass === 'recount' && !isWeighed ? amount : toGrams(before + amount);
}

/**
 * What there is to record: 0 while nothing is typed. A weight is the exception: in the recount it can be confirmed
 * without typing.
 */
export const totalOf = (typed: Typed): number =>
  typed.typed || (typed.pass === 'recount' && typed.isWeighed) ? collectedOf(typed) : 0;
