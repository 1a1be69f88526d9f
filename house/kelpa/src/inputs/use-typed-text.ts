import { type ChangeEvent, useLayoutEffect, useRef } from 'react';
import { shownNumber } from './number-draft';
import { useStateFor } from './use-state-for';

interface Typed {
  /** The newest text, and what stood before it. */
  texts: string[];
  caret: number;
  /** The keyboard has the last word still in hand, and would write it once more into a text that changes meanwhile. */
  isComposing?: boolean;
}

const NOTHING: Typed = { texts: [], caret: 0 };

/** The letters behind the caret stay put, whatever the screen makes of the text before it, unless they were cut. */
function caretIn(shown: string, typed: string, caret: number): number {
  const behind = typed.slice(caret);
  return shown.endsWith(behind) ? shown.length - behind.length : Math.min(caret, shown.length);
}

/**
 * The text of a field that shows exactly its `value`, once a word is whole, and keeps its own without one.
 * `readNumber` makes it a number field, where the typed text stands while it reads as the value.
 */
export function useTypedText<Field extends HTMLInputElement | HTMLTextAreaElement>(
  value: string | undefined,
  onChange?: (event: ChangeEvent<Field>) => void,
  readNumber?: (text: string) => number | null,
) {
  const ref = useRef<Field>(null);
  const isOwn = value === undefined;
  const [typed, setTyped] = useStateFor(isOwn, NOTHING);
  const [newest = ''] = typed.texts;
  const held = readNumber && !isOwn ? shownNumber(value, typed.texts, readNumber) : value;
  const text = held ?? newest;
  /** What the screen made of the newest change. Any other text comes from the screen itself, which may have sent this one. */
  const answer = useRef<string>(undefined);
  const isAnswered = answer.current === undefined || answer.current === text;

  // biome-ignore lint/correctness/useExhaustiveDependencies: a text that comes later answers no change
  useLayoutEffect(() => {
    answer.current = text;
  }, [typed]);

  // A browser puts the caret at the end when the text is not the one that was typed.
  useLayoutEffect(() => {
    const field = ref.current;
    const [asTyped] = typed.texts;
    if (!field || asTyped === undefined || field.value === asTyped) return;
    if (field !== document.activeElement) return;
    const caret = caretIn(field.value, asTyped, typed.caret);
    field.setSelectionRange(caret, caret);
  }, [typed]);

  return {
    forgetTyped: () => setTyped(NOTHING),
    textProps: {
      ref,
      value: typed.isComposing && isAnswered ? newest : text,
      onChange(event: ChangeEvent<Field>) {
        const { value: whole, selectionEnd } = event.target;
        const { isComposing } = event.nativeEvent as InputEvent;
        answer.current = undefined;
        setTyped({ texts: [whole, text], caret: selectionEnd ?? whole.length, isComposing });
        onChange?.(event);
      },
      onCompositionEnd: () => setTyped((now) => ({ ...now, isComposing: false })),
    },
  };
}
