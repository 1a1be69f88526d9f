import { type NumberKind, normalizeNumberText, typeNumber, typingRun } from '@mobile/platform';
import { XTextField } from '@team_tovi/kelpa';
import { type ChangeEvent, type ComponentProps, useRef, useState } from 'react';

type TextFieldProps = Omit<
  ComponentProps<typeof XTextField>,
  'type' | 'inputMode' | 'pattern' | 'maxNumber' | 'maxLength' | 'onKeyDown'
>;

/**
 * So many digits in a row beyond the longest number come from a scanner: its shortest code has 8 digits, and most
 * fields take 5.
 */
const SCANNED_DIGITS = 3;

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
 * nothing here is below zero, and a code that a scanner types is taken back.
 */
export function NumberField(props: NumberFieldProps) {
  const { kind, value, onChange, formatUnfocused, onFocus, onBlur, ...field } = props;
  const number = (value ?? '').replace('.', ',');
  const [isTyping, setTyping] = useState(false);
  /** The newest text and the one before, which is shown again if the form refuses the change. */
  const [typed, setTyped] = useState<string[]>([]);
  /** The number as the user has written it, such as "1," before they type its decimals. */
  const asTyped = typed.find((text) => normalizeNumberText(text, kind) === number) ?? number;
  /** Remembers what the field held before the latest quick run of keys, which may come from a scanner. */
  const [run] = useState(typingRun<string>);
  const extraDigits = useRef(0);
  /**
   * The text as the keyboard wrote it last. Some keyboards go on from what the field has refused: with room for 5 digits,
   * the keys 6 and 7 after "12345" come as "123456" and "1234567". So only this text tells a backspace from a digit.
   */
  const lastWritten = useRef('');
  const text = !isTyping && number && formatUnfocused ? formatUnfocused(number) : asTyped;
  return (
    <XTextField
      {...field}
      inputMode={kind.maxDecimals > 0 ? 'decimal' : 'numeric'}
      value={text}
      onChange={(event) => {
        const { value: changed } = event.target;
        const numberBeforeRun = run.beforeChange(number);
        const written = lastWritten.current;
        // "1.29", left of 1.299 pieces, has become 129. While a word is composed, the keyboard goes on from "1.29".
        const hasDroppedPoints = written !== text && written.replaceAll('.', '') === text;
        const isGoingOn = hasDroppedPoints && (event.nativeEvent as InputEvent).isComposing;
        const acceptedText = typeNumber(
          isGoingOn ? changed.replaceAll('.', '') : changed,
          text,
          kind,
        );
        const isDeletion = changed.length < written.length;
        lastWritten.current = changed;
        const isTooLong =
          acceptedText === text && text.length === kind.maxWholeDigits && /^\d+$/.test(changed);
        extraDigits.current = isTooLong && !isDeletion ? extraDigits.current + 1 : 0;
        // A scanner is typing: what stood here before comes back, and the rest of the code goes nowhere.
        if (extraDigits.current === SCANNED_DIGITS) {
          onChange(numberBeforeRun, event);
          event.target.blur();
          return;
        }
        setTyped([acceptedText, text]);
        onChange(normalizeNumberText(acceptedText, kind), event);
      }}
      onKeyDown={({ timeStamp }) => run.keyDown(timeStamp, number)}
      onFocus={(event) => {
        setTyping(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setTyping(false);
        setTyped([]);
        lastWritten.current = '';
        run.end();
        onBlur?.(event);
      }}
    />
  );
}
