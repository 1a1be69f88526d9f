import { type ChangeEvent, useLayoutEffect, useRef } from 'react';
import { getShownText } from './number-draft';
import { useStateResetBy } from './use-state-reset-by';

interface Typed {
  /** The newest text, and the one before it, to which a number field goes back when the screen refuses the newest. */
  texts: string[];
  /** How many letters stood before the caret. */
  caret: number;
  /** The keyboard is still composing the last word, and would write it twice into a text that changes meanwhile. */
  isComposing?: boolean;
}

const NOTHING: Typed = { texts: [], caret: 0 };

/** Where the caret belongs in the shown text: before the same letters as in the typed one, unless those were cut. */
function caretIn(shown: string, typed: string, caret: number): number {
  const behind = typed.slice(caret);
  return shown.endsWith(behind) ? shown.length - behind.length : Math.min(caret, shown.length);
}

/**
 * What a field shows. Usually that is its `value`, as the screen gives it. There are three exceptions:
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
   * The text that the screen gave back for the newest change. Any other text since then comes from the screen itself,
   * and is shown even while a word is being composed.
   */
  const answer = useRef<string>(undefined);
  const hasNewText = answer.current !== undefined && answer.current !== text;

  // biome-ignore lint/correctness/useExhaustiveDependencies: a text that comes later is no answer to the change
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
    textProps: {
      ref,
      value: typed.isComposing && !hasNewText ? newest : text,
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
