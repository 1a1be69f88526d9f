import { parseTypedNumber } from '@mobile/platform';
import { totalOf } from './total-of';

/**
 * One of the amounts that add up to a count: a shelf here, a pallet there. The device keeps it until the count is sent.
 */
export interface CountLine {
  /** The line's id within its count. It stays when other lines are removed. */
  position: number;
  /** As typed, with a decimal comma. */
  value: string;
}

const FIRST_LINE: CountLine = { position: 1, value: '' };
export const NOTHING_COUNTED: CountLine[] = [FIRST_LINE];

/** The sum of all lines. Undefined if all are empty: 0 is a count. */
export function countOf(lines: CountLine[]): number | undefined {
  const filled = lines.filter(({ value }) => value !== '');
  return filled.length ? totalOf(...filled.map(({ value }) => parseTypedNumber(value))) : undefined;
}

export const addLine = (lines: CountLine[]): CountLine[] => [
  ...lines,
  { ...FIRST_LINE, position: (lines.at(-1)?.position ?? 0) + 1 },
];
