import { useState } from 'react';
import { XBadge, XModal } from '../feedback';
import { XIcon } from '../icon';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import { FieldButton } from './FieldButton';
import type { Option, OptionValue } from './option';
import { useFormItem } from './XFormItem';
import { XGroupCheckBox } from './XGroupCheckBox';
import styles from './XSelectMultiple.module.css';

interface SelectMultipleProps<Value extends OptionValue> extends RootProps {
  options: Option<Value>[];
  value: Value[];
  /** Gets the chosen options, in the order of the list. */
  onChange(options: Option<Value>[]): void;
  title?: string;
  subtitle?: string;
  confirmText?: string;
}

/** A field that shows the chosen options and their number, and lets them be changed in a dialog. */
export function XSelectMultiple<Value extends OptionValue>(props: SelectMultipleProps<Value>) {
  const { options, value, onChange, title = 'Selecione' } = props;
  const { label } = useFormItem();
  const [isOpen, setOpen] = useState(false);
  const [choice, setChoice] = useState(value);
  const current = options.filter((option) => value.includes(option.value));

  const open = () => {
    setChoice(value);
    setOpen(true);
  };
  const apply = () => {
    setOpen(false);
    onChange(options.filter((option) => choice.includes(option.value)));
  };
  return (
    <div {...rootProps(props, styles.root)}>
      <FieldButton
        text={current.map((option) => option.label).join(', ')}
        placeholder={title}
        opensDialog
        endIcon={
          <>
            {current.length > 0 && <XBadge count={current.length} size="s" />}
            <XIcon name="chevron-down-outline" size="s" />
          </>
        }
        onClick={open}
      />
      <XModal
        visible={isOpen}
        title={label ?? title}
        subtitle={props.subtitle}
        actions={[{ key: 'apply', text: props.confirmText ?? 'Aplicar', type: 'solid' }]}
        onActionClick={apply}
        onClose={() => setOpen(false)}
      >
        <XGroupCheckBox options={options} value={choice} onChange={setChoice} />
      </XModal>
    </div>
  );
}
