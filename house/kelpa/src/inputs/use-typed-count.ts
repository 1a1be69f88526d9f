import { readTyped, typedValue, typeNumber, writeTyped } from '@mobile/platform';
import { useState } from 'react';
import { useTypedText } from './use-typed-text';

interface TypedCount {
  count: number;
  onChange(count: number): void;
  decimals: number;
  min: number;
  max: number;
}

interface Typing {
  /** The newest text, and the one before it, to which a refused change leads back. */
  texts: string[];
  countBefore: number;
}

/**
 * The text of a count that is typed. What goes beyond the most puts back the count from before the typing, and ends it:
 * whoever scans a code into the field would else order its first digits, or its last.
 */
export function useTypedCount({ count, onChange, decimals, min, max }: TypedCount) {
  const kind = { whole: Number.POSITIVE_INFINITY, decimals };
  const read = (text: string) => readTyped(typedValue(text, kind)) ?? 0;
  const [typing, setTyping] = useState<Typing>();
  const text = typing?.texts.find((typed) => read(typed) === count) ?? writeTyped(count);
  const forgetTyped = () => setTyping(undefined);
  /** Phones put the caret where the finger fell: a 0 that stood there would make 50 of a typed 5. */
  const beginTyping = () => {
    if (count === 0) setTyping({ texts: [''], countBefore: 0 });
  };

  const { textProps } = useTypedText<HTMLInputElement>(text, ({ target }) => {
    const next = typeNumber(target.value, text, kind);
    const typed = read(next);
    const countBefore = typing && next.startsWith(text) ? typing.countBefore : count;
    if (typed > max) {
      onChange(countBefore);
      target.blur();
      return;
    }
    setTyping({ texts: [next, text], countBefore });
    if (next === '' || typed >= min) onChange(typed);
  });
  return { textProps, beginTyping, forgetTyped };
}
