import { type MouseEvent, useState } from 'react';
import { XModal } from '../feedback';
import { XIcon } from '../icon';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import { FieldButton } from './FieldButton';
import type { Option, OptionValue } from './option';
import { useFormItem } from './XFormItem';
import { XOptionRadioButton } from './XOptionRadioButton';
import styles from './XSelect.module.css';

interface SelectProps<Value extends OptionValue> extends RootProps {
  options: Option<Value>[];
  /** The field keeps no choice itself. */
  value?: Value | null;
  /** Shown where `value` is missing, also when it changes later. */
  defaultValue?: Value | null;
  /** Gets the whole option, or nothing when the choice was cleared. */
  onChange?(option?: Option<Value>): void;
  /** What the field shows while no option has the value. Without a placeholder, it shows the `title`. */
  placeholder?: string;
  title?: string;
  icon?: string;
  border?: 'solid';
  disabled?: boolean;
  required?: boolean;
  modalTitle?: string;
  modalSubtitle?: string;
  modalSize?: 'auto' | 'xxs' | 'xs' | 'l';
  confirmText?: string;
  /** Called by a tap, which then opens no list. */
  onClick?(event: MouseEvent<HTMLElement>): void;
}

/** A field that shows one option and lets another be chosen in a dialog. */
export function XSelect<Value extends OptionValue>(props: SelectProps<Value>) {
  const { options, value = props.defaultValue, onChange, onClick } = props;
  const placeholder = props.placeholder ?? props.title ?? 'Selecione';
  const { label } = useFormItem();
  const current = options.find((option) => option.value === value);
  const [isOpen, setOpen] = useState(false);
  const [choice, setChoice] = useState(current);

  const open = () => {
    setChoice(current);
    setOpen(true);
  };
  const apply = () => {
    setOpen(false);
    onChange?.(choice);
  };
  return (
    <div {...rootProps(props, styles.root, props.border === 'solid' && styles.solid)}>
      <FieldButton
        icon={props.icon}
        text={current?.label}
        placeholder={placeholder}
        required={props.required}
        disabled={props.disabled}
        opensDialog
        endIcon={<XIcon name="chevron-down-outline" size="s" />}
        onClick={onClick ?? open}
      />
      <XModal
        visible={isOpen}
        title={props.modalTitle ?? label ?? placeholder}
        subtitle={props.modalSubtitle}
        size={props.modalSize}
        actions={[{ key: 'apply', text: props.confirmText ?? 'Aplicar', type: 'solid' }]}
        onActionClick={apply}
        onClose={() => setOpen(false)}
      >
        <div className={styles.options} role="radiogroup" aria-label={placeholder}>
          {options.map((option) => (
            <XOptionRadioButton
              key={option.value}
              label={option.label}
              selected={option.value === choice?.value}
              onChange={() => setChoice(option.value === choice?.value ? undefined : option)}
            />
          ))}
        </div>
      </XModal>
    </div>
  );
}
