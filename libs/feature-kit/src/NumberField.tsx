import { type NumberKind, normalizeNumberText, typeNumber } from '@mobile/platform';
import { XTextField } from '@team_tovi/kelpa';
import { type ChangeEvent, type ComponentProps, useRef, useState } from 'react';

type TextFieldProps = Omit<
  ComponentProps<typeof XTextField>,
  'type' | 'inputMode' | 'pattern' | 'maxNumber' | 'maxLength'
>;

interface NumberFieldProps extends Omit<TextFieldProps, 'value' | 'onChange'> {
  kind: NumberKind;
  /** The number as `onChange` gave it, or with a decimal point. */
  value?: string | null;
  /** Gets digits, with a comma before decimals; an empty text for an emptied field. */
  onChange(value: string, event: ChangeEvent<HTMLInputElement>): void;
  /** How the number is written while nobody types, such as with its unit. */
  formatUnfocused?(value: string): string;
}

/**
 * For every quantity, weight and price: what stands in the field is what the caller gets. A minus is dropped, since
 * nothing here is below zero.
 */
export function NumberField(props: NumberFieldProps) {
  const { kind, value, onChange, formatUnfocused, onFocus, onBlur, ...field } = props;
  const number = (value ?? '').replace('.', ',');
  const [isTyping, setTyping] = useState(false);
  /** The newest text and the one before, which is shown again if the form refuses the change. */
  const [typed, setTyped] = useState<string[]>([]);
  /** The number as the user has written it, such as "1," before they type its decimals. */
  const asTyped = typed.find((text) => normalizeNumberText(text, kind) === number) ?? number;
  /** The text as the keyboard wrote it last. Some keyboards go on from it, whatever the field has made of it. */
  const lastWritten = useRef('');
  const text = !isTyping && number && formatUnfocused ? formatUnfocused(number) : asTyped;
  return (
    <XTextField
      {...field}
      inputMode={kind.maxDecimals > 0 ? 'decimal' : 'numeric'}
      value={text}
      onChange={(event) => {
        const { value: changed } = event.target;
        const written = lastWritten.current;
        // "1.29", left of 1.299 pieces, has become 129. While a word is composed, the keyboard goes on from "1.29". A
        // point in another place is a new one.
        const hasDroppedPoints = written !== text && written.replaceAll('.', '') === text;
        const isGoingOn =
          hasDroppedPoints &&
          (event.nativeEvent as InputEvent).isComposing &&
          changed.indexOf('.') === written.indexOf('.');
        const acceptedText = typeNumber(
          isGoingOn ? changed.replaceAll('.', '') : changed,
          text,
          kind,
        );
        lastWritten.current = changed;
        setTyped([acceptedText, text]);
        onChange(normalizeNumberText(acceptedText, kind), event);
      }}
      onFocus={(event) => {
        setTyping(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setTyping(false);
        setTyped([]);
        lastWritten.current = '';
        onBlur?.(event);
      }}
    />
  );
}
