import { useTypedDigits } from '@mobile/feature-kit';
import type { DigitsKind } from '@mobile/platform';
import type { ComponentProps } from 'react';
import { InputComponent } from '../../../components/InputComponent';

interface DigitsInputProps
  extends Omit<ComponentProps<typeof InputComponent>, 'type' | 'max' | 'onChange'> {
  kind: DigitsKind;
  onChange(text: string): void;
}

/** A field for documents, telephones and plates. Its text is kept as it was typed. */
export function DigitsInput({ kind, ...props }: DigitsInputProps) {
  const typing = useTypedDigits(kind, props.value, (_, text) => props.onChange(text));
  return (
    <InputComponent
      {...props}
      type={kind.hasLetters ? 'text' : 'tel'}
      value={typing.value}
      onChange={(_, event) => typing.onChange(event)}
    />
  );
}
