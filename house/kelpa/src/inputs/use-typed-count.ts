import {
  formatTypedNumber,
  normalizeNumberText,
  parseTypedNumber,
  typeNumber,
  typingRun,
} from '@mobile/platform';
import { type KeyboardEvent, useState } from 'react';
import { useCaretSafeInput } from './use-caret-safe-input';

interface TypedCount {
  count: number;
  onChange(count: number): void;
  decimals: number;
  min: number;
  max: number;
}

/**
 * The text of a count while it is typed. A number above `max` ends the typing and puts back the count from before it:
 * of a code that is scanned into the field by mistake, the first or last digits would become the count.
 */
export function useTypedCount({ count, onChange, decimals, min, max }: TypedCount) {
  const limits = { maxWholeDigits: Number.POSITIVE_INFINITY, maxDecimals: decimals };
  const readCount = (text: string) => parseTypedNumber(normalizeNumberText(text, limits)) ?? 0;
  /** The newest text and the one before it, which comes back when the screen refuses the change. */
  const [typed, setTyped] = useState<string[]>([]);
  const text =
    typed.find((candidate) => readCount(candidate) === count) ?? formatTypedNumber(count);
  /** Remembers the count from before the typing, which a pause of half a second ends. */
  const [run] = useState(typingRun<number>);

  const { textProps } = useCaretSafeInput<HTMLInputElement>(text, ({ target }) => {
    // A key that the limits don't allow leaves the text as it was.
    const next = typeNumber(target.value, text, limits);
    const number = readCount(next);
    const countBefore = run.beforeChange(count);
    if (number > max) {
      onChange(countBefore);
      target.blur();
      return;
    }
    setTyped([next, text]);
    // An emptied field counts as 0, whatever the `min`.
    if (next === '' || number >= min) onChange(number);
  });
  return {
    textProps: {
      ...textProps,
      onKeyDown: ({ timeStamp }: KeyboardEvent) => run.keyDown(timeStamp, count),
    },
    /** Takes a 0 away. Phones put the caret where the finger fell, and a typed 5 could become 50. */
    beginTyping: () => count === 0 && setTyped(['']),
    endTyping: () => {
      setTyped([]);
      run.end();
    },
  };
}
