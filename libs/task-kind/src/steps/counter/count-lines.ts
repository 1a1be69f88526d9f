import { formatInputNumber, limitWeightLength } from '@mobile/ondra-br-common-components';
import { totalOf } from './total-of';

/** One of the amounts that add up to a count: a shelf here, a pallet there. Lies on the device until the count is sent. */
export interface CountLine {
  /** Unique within its count. */
  position: number;
  /** As typed, with a decimal comma. */
  value: string;
}

const FIRST_LINE: CountLine = { position: 1, value: '' };
export const NOTHING_COUNTED: CountLine[] = [FIRST_LINE];

const MOST_WHOLE = 5;
const MOST_DECIMALS = 3;

export const readAmount = (value: string): number => Number(value.replace(',', '.')) || 0;

/** Nothing while no line has anything in it; 0 is a count. */
export function countOf(lines: CountLine[]): number | undefined {
  const filled = lines.filter(({ value }) => value !== '');
  return filled.length ? totalOf(...filled.map(({ value }) => readAmount(value))) : undefined;
}

/** The lines after something was typed into one of them; it keeps its text where the new one is too long. */
export function typeInto(
  lines: CountLine[],
  position: number,
  text: string,
  isWeightVariable: boolean,
): CountLine[] {
  if (!limitWeightLength(MOST_WHOLE, MOST_DECIMALS, text)) return lines;
  const value = formatInputNumber(text, isWeightVariable);
  return lines.map((line) => (line.position === position ? { ...line, value } : line));
}

export const addLine = (lines: CountLine[]): CountLine[] => [
  ...lines,
  { ...FIRST_LINE, position: (lines.at(-1)?.position ?? 0) + 1 },
];
