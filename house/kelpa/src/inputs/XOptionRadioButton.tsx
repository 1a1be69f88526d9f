import type { RootProps } from '../types';
import { ChoiceRow } from './ChoiceRow';

interface OptionRadioButtonProps extends RootProps {
  label: string;
  selected?: boolean;
  /** Also called for the chosen option: screens clear the choice with it. */
  onChange(): void;
}

/** One of several options that exclude each other. */
export function XOptionRadioButton({
  selected = false,
  onChange,
  ...rest
}: OptionRadioButtonProps) {
  return <ChoiceRow {...rest} role="radio" chosen={selected} onPress={() => onChange()} />;
}

/** The kit has the same component under two names. */
export { XOptionRadioButton as XRadioButtonOption };
