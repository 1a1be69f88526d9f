import {
  formatTypedNumber,
  normalizeNumberText,
  parseTypedNumber,
  typeNumber,
} from '@mobile/platform';
import { useState } from 'react';
import { useCaretSafeInput } from './use-caret-safe-input';

interface TypedCount {
  count: number;
  onChange(count: number): void;
  decimals: number;
  min: number;
  max: number;
}

/** The text of a count while it is typed. A key that would lead above `max` leaves the text as it was. */
export function useTypedCount({ count, onChange, decimals, min, max }: TypedCount) {
  const limits = { maxWholeDigits: Number.POSITIVE_INFINITY, maxDecimals: decimals };
  const readCount = (text: string) => parseTypedNumber(normalizeNumberText(text, limits)) ?? 0;
  /** The newest text and the one before it, which comes back when the screen refuses the change. */
  const [typed, setTyped] = useState<string[]>([]);
  const text =
    typed.find((candidate) => readCount(candidate) === count) ?? formatTypedNumber(count);

  const { textProps } = useCaretSafeInput<HTMLInputElement>(text, ({ target }) => {
    // A key that the limits don't allow leaves the text as it was.
    const next = typeNumber(target.value, text, limits);
    const number = readCount(next);
    if (number > max) return;
    setTyped([next, text]);
    // An emptied field counts as 0, whatever the `min`.
    if (next === '' || number >= min) onChange(number);
  });
  return {
    textProps,
    /** Takes a 0 away. Phones put the caret where the finger fell, and a typed 5 could become 50. */
    beginTyping: () => count === 0 && setTyped(['']),
    endTyping: () => setTyped([]),
  };
}
