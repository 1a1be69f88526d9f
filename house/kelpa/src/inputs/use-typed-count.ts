import { readTyped, typedValue, typeNumber, writeTyped } from '@mobile/platform';
import { type KeyboardEvent, useRef, useState } from 'react';
import { useTypedText } from './use-typed-text';

interface TypedCount {
  count: number;
  onChange(count: number): void;
  decimals: number;
  min: number;
  max: number;
}

/** Milliseconds without a key, after which another typing begins. */
const PAUSE = 500;

/** The count from before the keys that follow one another now. What no key has typed, such as a pasted text, is whole. */
function useCountBefore(count: number) {
  const typing = useRef({
    lastKey: Number.NEGATIVE_INFINITY,
    isKeyDown: false,
    countBefore: count,
  });
  return {
    onKeyDown({ timeStamp }: KeyboardEvent) {
      const { lastKey, countBefore } = typing.current;
      const goesOn = timeStamp - lastKey < PAUSE;
      typing.current = {
        lastKey: timeStamp,
        isKeyDown: true,
        countBefore: goesOn ? countBefore : count,
      };
    },
    take(): number {
      const { isKeyDown, countBefore } = typing.current;
      if (isKeyDown) typing.current.isKeyDown = false;
      else typing.current.lastKey = Number.NEGATIVE_INFINITY;
      return isKeyDown ? countBefore : count;
    },
    endTyping() {
      typing.current.lastKey = Number.NEGATIVE_INFINITY;
    },
  };
}

/**
 * The text of a count that is typed. What goes beyond the most puts back the count from before the typing, and ends it:
 * whoever scans a code into the field would else order its first digits, or its last.
 */
export function useTypedCount({ count, onChange, decimals, min, max }: TypedCount) {
  const kind = { whole: Number.POSITIVE_INFINITY, decimals };
  const read = (text: string) => readTyped(typedValue(text, kind)) ?? 0;
  /** The newest text, and the one before it, to which a refused change leads back. */
  const [typed, setTyped] = useState<string[]>([]);
  const text = typed.find((text) => read(text) === count) ?? writeTyped(count);
  const before = useCountBefore(count);

  const { textProps } = useTypedText<HTMLInputElement>(text, ({ target }) => {
    const next = typeNumber(target.value, text, kind);
    const number = read(next);
    const countBefore = before.take();
    if (number > max) {
      onChange(countBefore);
      target.blur();
      return;
    }
    setTyped([next, text]);
    if (next === '' || number >= min) onChange(number);
  });
  return {
    textProps: { ...textProps, onKeyDown: before.onKeyDown },
    /** Phones put the caret where the finger fell: a 0 that stood there would make 50 of a typed 5. */
    beginTyping: () => count === 0 && setTyped(['']),
    endTyping: () => {
      setTyped([]);
      before.endTyping();
    },
  };
}
