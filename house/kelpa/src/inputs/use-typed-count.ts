import {
  formatTypedNumber,
  parseTypedNumber,
  typedValue,
  typeNumber,
  typingRun,
} from '@mobile/platform';
import { type KeyboardEvent, useState } from 'react';
import { useTypedText } from './use-typed-text';

interface TypedCount {
  count: number;
  onChange(count: number): void;
  decimals: number;
  min: number;
  max: number;
}

/**
 * The text of a count while it is typed. A number above `max` puts back the count from before the typing, and ends the
 * typing. That is for codes that are scanned into the field by mistake: their first or last digits would become the
 * count.
 */
export function useTypedCount({ count, onChange, decimals, min, max }: TypedCount) {
  const kind = { maxWholeDigits: Number.POSITIVE_INFINITY, maxDecimals: decimals };
  const read = (text: string) => parseTypedNumber(typedValue(text, kind)) ?? 0;
  /** The newest text and the one before it, which comes back when the screen refuses the change. */
  const [typed, setTyped] = useState<string[]>([]);
  const text = typed.find((candidate) => read(candidate) === count) ?? formatTypedNumber(count);
  /** Remembers the count from before the typing. By the times of the keys it knows where that began. */
  const [run] = useState(typingRun<number>);

  const { textProps } = useTypedText<HTMLInputElement>(text, ({ target }) => {
    const next = typeNumber(target.value, text, kind);
    const number = read(next);
    const countBefore = run.beforeChange(count);
    if (number > max) {
      onChange(countBefore);
      target.blur();
      return;
    }
    setTyped([next, text]);
    // What is below `min` may be the first digit of more.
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
