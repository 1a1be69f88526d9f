import { XButtonIcon } from '../actions';
import styles from './CountStepper.module.css';
import { readCount, readWholeCount, writeNumber } from './number-draft';
import { useTypedText } from './use-typed-text';
import { useFormItem } from './XFormItem';

interface CountStepperProps {
  count: number;
  onChange(count: number): void;
  label?: string;
  editable?: boolean;
  whole?: boolean;
  min?: number;
  max?: number;
}

/** Minus, number, plus. The number is the caller's: a change that it refuses leaves no trace. */
export function CountStepper(props: CountStepperProps) {
  const { count, onChange, editable, whole, min = 0, max = Number.POSITIVE_INFINITY } = props;
  const read = whole ? readWholeCount : readCount;
  const item = useFormItem();
  const label = props.label ?? item.label ?? 'Quantidade';
  const { textProps, forgetTyped } = useTypedText<HTMLInputElement>(
    writeNumber(count),
    (event) => {
      const text = event.target.value;
      const typed = read(text);
      if (text === '' || (typed >= min && typed <= max)) onChange(typed);
    },
    read,
  );
  const step = (by: 1 | -1) => {
    forgetTyped();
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
          {...textProps}
          type="text"
          className={styles.number}
          inputMode={whole ? 'numeric' : 'decimal'}
          aria-label={label}
          placeholder="0"
          autoComplete="off"
          onFocus={(event) => event.target.select()}
          onBlur={() => textProps.value === '' && forgetTyped()}
        />
      ) : (
        <output className={styles.number} aria-label={label}>
          {writeNumber(count)}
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
