import { type NumberKind, typedValue, typeNumber } from '@mobile/platform';
import { XTextField } from '@team_tovi/kelpa';
import { type ChangeEvent, type ComponentProps, useState } from 'react';

type TextFieldProps = Omit<
  ComponentProps<typeof XTextField>,
  'type' | 'inputMode' | 'pattern' | 'maxNumber' | 'maxLength'
>;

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
  const text = !isTyping && number && atRest ? atRest(number) : asTyped;
  return (
    <XTextField
      {...field}
      inputMode={kind.decimals > 0 ? 'decimal' : 'numeric'}
      value={text}
      onChange={(event) => {
        const next = typeNumber(event.target.value, text, kind);
        setTyped([next, text]);
        onChange(typedValue(next, kind), event);
      }}
      onFocus={(event) => {
        setTyping(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setTyping(false);
        setTyped([]);
        onBlur?.(event);
      }}
    />
  );
}
