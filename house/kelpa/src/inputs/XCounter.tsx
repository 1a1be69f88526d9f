import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import { CountStepper } from './CountStepper';
import styles from './XCounter.module.css';

interface CounterProps extends RootProps {
  /** Shows while there is no value. */
  initialValue?: number;
  value?: number;
  onChange(count: number): void;
  max?: number;
  label?: string;
}

/** A count of whole things, to stand in a row or card. */
export function XCounter({ initialValue = 0, value, onChange, max, label, ...rest }: CounterProps) {
  return (
    <div {...rootProps(rest, styles.root)}>
      <CountStepper
        count={value ?? initialValue}
        onChange={onChange}
        max={max}
        label={label}
        editable
        decimals={0}
      />
    </div>
  );
}
