import type { Pass } from './counted-item';
import { parseDecimal, roundQuantity } from './units';

interface CountInput {
  /** As the field shows it. */
  typed: string;
  /** Counted of the product before. */
  before: number;
  isWeighed: boolean;
  pass: Pass;
}

/** What the screen shows as collected. In the recount pieces are counted anew, while weights are added up. */
export function quantityToShow({ typed, before, isWeighed, pass }: CountInput): number {
  const amount = parseDecimal(typed) || 0;
  return pass === 'recount' && !isWeighed ? amount : roundQuantity(before + amount);
}

/** An empty field gives 0, which records no quantity; in the recount of a weight it confirms the earlier one. */
export const quantityToRecord = (input: CountInput): number =>
  input.typed || (input.pass === 'recount' && input.isWeighed) ? quantityToShow(input) : 0;
