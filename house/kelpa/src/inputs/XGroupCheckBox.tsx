import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import { ChoiceRow } from './ChoiceRow';
import type { Option, OptionValue } from './option';
import { useFormItem } from './XFormItem';
import styles from './XGroupCheckBox.module.css';

interface GroupCheckBoxProps<Value extends OptionValue> extends RootProps {
  label?: string;
  options: Option<Value>[];
  value: Value[];
  onChange(values: Value[]): void;
}

/** Options of which several can hold. */
export function XGroupCheckBox<Value extends OptionValue>(props: GroupCheckBoxProps<Value>) {
  const { label, options, value, onChange } = props;
  const item = useFormItem();
  const toggle = (tapped: Value) =>
    onChange(
      value.includes(tapped) ? value.filter((other) => other !== tapped) : [...value, tapped],
    );
  return (
    <fieldset {...rootProps(props, styles.root)} aria-label={label ?? item.label}>
      {label && <span className={styles.label}>{label}</span>}
      {options.map((option) => (
        <ChoiceRow
          key={option.value}
          role="checkbox"
          label={option.label}
          chosen={value.includes(option.value)}
          onPress={() => toggle(option.value)}
        />
      ))}
    </fieldset>
  );
}
