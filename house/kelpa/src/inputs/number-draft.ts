import { parseTypedNumber } from '@mobile/platform';

/** What a typed number stands for, with a comma or a point: null while empty, NaN when it is no number. */
export const parseNumber = (text: string): number | null => {
  if (text === '') return null;
  // With a 0 in front, "," and ",5" are numbers as well.
  return /^\d*[.,]?\d*$/.test(text) ? (parseTypedNumber(`0${text}`) ?? 0) : Number.NaN;
};

/**
 * What a number field shows: the newest typed text that stands for its value, or else the value itself. So "12," stays
 * there on the way to "12,3", and a digit that the screen refused vanishes.
 */
export function getShownText(
  value: string,
  typed: string[],
  parse: (text: string) => number | null,
): string {
  const number = parse(value);
  return typed.find((text) => parse(text) === number) ?? value;
}
