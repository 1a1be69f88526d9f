import { type ChangeEvent, useLayoutEffect, useRef } from 'react';
import { getShownText } from './number-draft';
import { useStateResetBy } from './use-state-reset-by';

interface Typed {
  /** The newest text, and the one before, to which a number field goes back when the screen refuses the newest. */
  texts: string[];
  /** How many letters stood before the caret. */
  caret: number;
  /** The phone's keyboard is still composing the last word. */
  isComposing?: boolean;
}

const NOTHING: Typed = { texts: [], caret: 0 };

/** Where the caret belongs: before the same letters as in the typed text, unless those were cut. */
function caretIn(shown: string, typed: string, caret: number): number {
  const behind = typed.slice(caret);
  return shown.endsWith(behind) ? shown.length - behind.length : Math.min(caret, shown.length);
}

/**
 * A field shows the `value` that the screen gives, with three exceptions:
 *
 * - without a `value`, the field keeps what was typed;
 * - while a phone's keyboard composes a word, the typed text stays, or the word would be written twice;
 * - with `readNumber`, the typed text stays as long as it reads as the value: "12," on the way to "12,5".
 *
 * When the screen makes another text of what was typed, the caret stays where the user was.
 */
export function useCaretSafeInput<Field extends HTMLInputElement | HTMLTextAreaElement>(
  value: string | undefined,
  onChange?: (event: ChangeEvent<Field>) => void,
  readNumber?: (text: string) => number | null,
) {
  const ref = useRef<Field>(null);
  const keepsOwnText = value === undefined;
  const [typed, setTyped] = useStateResetBy(keepsOwnText, NOTHING);
  const [newest = ''] = typed.texts;
  const shownValue =
    readNumber && !keepsOwnText ? getShownText(value, typed.texts, readNumber) : value;
  const text = shownValue ?? newest;
  /**
   * What the screen made of the newest change, once rendered. Any other text comes from the screen itself, and is shown
   * even while a word is being composed.
   */
  const textAfterChange = useRef<string>(undefined);
  const hasNewText = textAfterChange.current !== undefined && textAfterChange.current !== text;

  // biome-ignore lint/correctness/useExhaustiveDependencies: a text that comes later is no answer to the change
  useLayoutEffect(() => {
    textAfterChange.current = text;
  }, [typed]);

  // Browsers put the caret at the end when the text isn't the typed one.
  useLayoutEffect(() => {
    const field = ref.current;
    const [asTyped] = typed.texts;
    if (!field || asTyped === undefined || field.value === asTyped) return;
    if (field !== document.activeElement) return;
    const caret = caretIn(field.value, asTyped, typed.caret);
    field.setSelectionRange(caret, caret);
  }, [typed]);

  return {
    textProps: {
      ref,
      value: typed.isComposing && !hasNewText ? newest : text,
      onChange(event: ChangeEvent<Field>) {
        const { value: whole, selectionEnd } = event.target;
        const { isComposing } = event.nativeEvent as InputEvent;
        textAfterChange.current = undefined;
        setTyped({ texts: [whole, text], caret: selectionEnd ?? whole.length, isComposing });
        onChange?.(event);
      },
      onCompositionEnd: () => setTyped((now) => ({ ...now, isComposing: false })),
    },
  };
}
