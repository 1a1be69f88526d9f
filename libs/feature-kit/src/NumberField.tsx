import { type NumberKind, typedValue, typeNumber, typingRun } from '@mobile/platform';
import { XTextField } from '@team_tovi/kelpa';
import { type ChangeEvent, type ComponentProps, useRef, useState } from 'react';

type TextFieldProps = Omit<
  ComponentProps<typeof XTextField>,
  'type' | 'inputMode' | 'pattern' | 'maxNumber' | 'maxLength' | 'onKeyDown'
>;

/** So many digits too many in a row come from a scanner: the shortest code has 8, and most fields take 5. */
const SCANNED = 3;

interface NumberFieldProps extends Omit<TextFieldProps, 'value' | 'onChange'> {
  kind: NumberKind;
  /** As it was reported, or a decimal with a point. */
  value?: string | null;
  /** Gets digits, with a comma before decimals; an empty text for an emptied field. */
  onChange(value: string, event: ChangeEvent<HTMLInputElement>): void;
  /** Writes the number while nobody types. */
  atRest?(value: string): string;
}

/** The field for every quantity, weight and price: what stands in it is what the caller gets. */
export function NumberField(props: NumberFieldProps) {
  const { kind, value, onChange, atRest, onFocus, onBlur, ...field } = props;
  const number = (value ?? '').replace('.', ',');
  const [isTyping, setTyping] = useState(false);
  /** The newest text, and the one before it, to which a refused change leads back. */
  const [typed, setTyped] = useState<string[]>([]);
  const asTyped = typed.find((text) => typedValue(text, kind) === number) ?? number;
  const [run] = useState(typingRun<string>);
  const tooMany = useRef(0);
  /** What the keyboard wrote last. One that composes keeps what the field refuses, until its word is done. */
  const written = useRef('');
  const text = !isTyping && number && atRest ? atRest(number) : asTyped;
  return (
    <XTextField
      {...field}
      inputMode={kind.decimals > 0 ? 'decimal' : 'numeric'}
      value={text}
      onChange={(event) => {
        const { value: changed } = event.target;
        const before = run.beforeChange(number);
        const next = typeNumber(changed, text, kind);
        const isTakenBack = changed.length < written.current.length;
        written.current = changed;
        const isTooLong = next === text && text.length === kind.whole && /^\d+$/.test(changed);
        tooMany.current = isTooLong && !isTakenBack ? tooMany.current + 1 : 0;
        if (tooMany.current === SCANNED) {
          onChange(before, event);
          event.target.blur();
          return;
        }
        setTyped([next, text]);
        onChange(typedValue(next, kind), event);
      }}
      onKeyDown={({ timeStamp }) => run.keyDown(timeStamp, number)}
      onFocus={(event) => {
        setTyping(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setTyping(false);
        setTyped([]);
        run.end();
        onBlur?.(event);
      }}
    />
  );
}
