import { type DigitsKind, isTooLong, typedDigits } from '@mobile/platform';
import { type ChangeEvent, useState } from 'react';

/** What stood in the field comes back, with the caret where it was. */
function undo(field: HTMLInputElement, text: string): void {
  const behind = field.value.length - (field.selectionEnd ?? field.value.length);
  const caret = Math.max(0, text.length - behind);
  field.value = text;
  field.setSelectionRange(caret, caret);
}

/**
 * The text of a field for documents or telephones, which stays as it is typed. A change that makes it too long does
 * nothing.
 * @param value in any writing
 * @param onChange gets what the text stands for, and the text
 * @param writeOut gives the usual writing of digits that have become whole
 */
export function useTypedDigits(
  kind: DigitsKind,
  value: string,
  onChange: (digits: string, text: string) => void,
  writeOut?: (digits: string) => string | undefined,
) {
  const [typed, setTyped] = useState('');
  /** Taken back only once a keyboard has ended its word: it would else write the word a second time. */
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
      // What a service wrote too long can be taken back letter by letter.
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
      const written = (hasGrown && !isComposing && writeOut?.(digits)) || changed;
      setExcess(undefined);
      setTyped(written);
      onChange(digits, written);
    },
  };
}
