import { type DigitsKind, isTooLong, typedDigits } from '@mobile/platform';
import { type ChangeEvent, useState } from 'react';

/** Puts back what stood in the field, with the caret where it was. */
function undo(field: HTMLInputElement, text: string): void {
  const behind = field.value.length - (field.selectionEnd ?? field.value.length);
  const caret = Math.max(0, text.length - behind);
  field.value = text;
  field.setSelectionRange(caret, caret);
}

/**
 * The text of a field for documents or telephones, which stays as it is typed. A change that makes it too long does
 * nothing.
 * @param value the number in any writing
 * @param onChange gets the digits, and the text as it was typed
 */
export function useTypedDigits(
  kind: DigitsKind,
  value: string,
  onChange: (digits: string, text: string) => void,
) {
  const [typed, setTyped] = useState('');
  /**
   * A text that is too long, shown until the keyboard has ended its word. If it were taken back earlier, the keyboard
   * would write the word twice.
   */
  const [excess, setExcess] = useState<string>();
  const before = typedDigits(value, kind);
  const text = typedDigits(typed, kind) === before ? typed : value;
  return {
    value: excess ?? text,
    onChange({ target, nativeEvent }: ChangeEvent<HTMLInputElement>) {
      const changed = target.value;
      const { isComposing } = nativeEvent as InputEvent;
      const digits = typedDigits(changed, kind);
      const hasGrown = digits.length > before.length;
      // A number that a service has written too long can be shortened letter by letter.
      if (hasGrown && isTooLong(changed, kind)) {
        if (!isComposing) return undo(target, text);
        setExcess(changed);
        const end = () => {
          if (target.value === changed) undo(target, text);
          setExcess(undefined);
        };
        target.addEventListener('compositionend', end, { once: true });
        return;
      }
      setExcess(undefined);
      setTyped(changed);
      onChange(digits, changed);
    },
  };
}
