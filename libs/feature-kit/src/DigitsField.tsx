import type { DigitsKind } from '@mobile/platform';
import { XTextField } from '@team_tovi/kelpa';
import type { ComponentProps } from 'react';
import { useTypedDigits } from './use-typed-digits';

interface DigitsFieldProps
  extends Omit<
    ComponentProps<typeof XTextField>,
    'type' | 'inputMode' | 'pattern' | 'maxNumber' | 'maxLength' | 'value' | 'onChange'
  > {
  kind: DigitsKind;
  value: string;
  /** Gets the digits alone, without the dots and dashes that stand between them in the field. */
  onChange(digits: string): void;
}

/** The field for every document and telephone. */
export function DigitsField({ kind, value, onChange, ...field }: DigitsFieldProps) {
  const report = (digits: string) => {
    if (digits !== value) onChange(digits);
  };
  const typing = useTypedDigits(kind, value, report);
  return <XTextField {...field} {...typing} inputMode={kind.hasLetters ? 'text' : 'numeric'} />;
}
