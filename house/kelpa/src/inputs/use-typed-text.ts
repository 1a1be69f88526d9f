import { type ChangeEvent, useLayoutEffect, useRef } from 'react';
import { shownNumber } from './number-draft';
import { useStateFor } from './use-state-for';

interface Typed {
  /** The newest text, and what stood before it. */
  texts: string[];
  caret: number;
}

const NOTHING: Typed = { texts: [], caret: 0 };

/** The letters behind the caret stay put, whatever the screen makes of the text before it, unless they were cut. */
function caretIn(shown: string, typed: string, caret: number): number {
  const behind = typed.slice(caret);
  return shown.endsWith(behind) ? shown.length - behind.length : Math.min(caret, shown.length);
}

/**
 * The text of a field that shows exactly its `value`, and keeps its own without one.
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
      value: text,
      onChange(event: ChangeEvent<Field>) {
        const { value: whole, selectionEnd } = event.target;
        setTyped({ texts: [whole, text], caret: selectionEnd ?? whole.length });
        onChange?.(event);
      },
    },
  };
}
