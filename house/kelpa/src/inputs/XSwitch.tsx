import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import { useStateResetBy } from './use-state-reset-by';
import { useFormItem } from './XFormItem';
import styles from './XSwitch.module.css';

interface SwitchProps extends RootProps {
  value?: boolean;
  onChange(on: boolean): void;
  /** Names the switch where no form item does. */
  label?: string;
}

/** Takes its new position at once, since some screens change `value` only later. After that it follows `value`. */
export function XSwitch({ value, onChange, label, ...rest }: SwitchProps) {
  const [on, setOn] = useStateResetBy(value, value ?? false);
  const item = useFormItem();
  const press = () => {
    setOn(!on);
    onChange(!on);
  };
  return (
    <button
      {...rootProps(rest, styles.root)}
      id={rest.id ?? item.fieldProps.id}
      type="button"
      role="switch"
      aria-checked={on}
      aria-label={label ?? item.label}
      onClick={press}
    />
  );
}
