import { formatTypedNumber } from '@mobile/platform';
import { XButtonIcon } from '../actions';
import styles from './CountStepper.module.css';
import { useTypedCount } from './use-typed-count';
import { useFormItem } from './XFormItem';

interface CountStepperProps {
  count: number;
  onChange(count: number): void;
  label?: string;
  /** Lets the number be typed. */
  editable?: boolean;
  /** Most decimals that can be typed. */
  decimals: number;
  min?: number;
  max?: number;
}

/** Minus, number, plus. The caller keeps the number: a change that the caller refuses leaves no trace. */
export function CountStepper(props: CountStepperProps) {
  const { count, onChange, editable, decimals, min = 0, max = Number.POSITIVE_INFINITY } = props;
  const item = useFormItem();
  const label = props.label ?? item.label ?? 'Quantidade';
  const typing = useTypedCount({ count, onChange, decimals, min, max });
  const step = (by: 1 | -1) => {
    typing.endTyping();
    onChange(Math.min(max, Math.max(min, addExactly(count, by))));
  };
  return (
    <div className={styles.root}>
      <XButtonIcon
        size="s"
        icon="minus-outline"
        type="tonal"
        label="Diminuir"
        disabled={count <= min}
        onClick={() => step(-1)}
      />
      {editable ? (
        <input
          {...item.fieldProps}
          {...typing.textProps}
          type="text"
          className={styles.number}
          inputMode={decimals > 0 ? 'decimal' : 'numeric'}
          aria-label={label}
          placeholder="0"
          autoComplete="off"
          onFocus={(event) => {
            typing.beginTyping();
            event.target.select();
          }}
          onBlur={typing.endTyping}
        />
      ) : (
        <output className={styles.number} aria-label={label}>
          {formatTypedNumber(count)}
        </output>
      )}
      <XButtonIcon
        size="s"
        icon="plus-outline"
        type="tonal"
        label="Aumentar"
        disabled={count >= max}
        onClick={() => step(1)}
      />
    </div>
  );
}

/** 2.3 - 1 is 1.3 to a person, and 1.2999999999999998 to a computer. */
const addExactly = (count: number, by: number) => Number((count + by).toFixed(6));
