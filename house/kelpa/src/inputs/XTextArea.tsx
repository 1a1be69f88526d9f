import type { ChangeEvent } from 'react';
import { rootProps } from '../root-props';
import { FieldBox, fieldClass } from './FieldBox';
import { useCaretSafeInput } from './use-caret-safe-input';
import { type FormItemProps, useFormItem, XFormItem } from './XFormItem';
import styles from './XTextArea.module.css';

interface TextAreaProps extends Omit<FormItemProps, 'children'> {
  /** Without it, the field keeps its own text. */
  value?: string | null;
  onChange?(event: ChangeEvent<HTMLTextAreaElement>): void;
  placeholder?: string;
  /** A hint below the field. */
  caption?: string;
  maxLength?: number;
  showCount?: boolean;
  disabled?: boolean;
}

/** Text of several lines. */
export function XTextArea(props: TextAreaProps) {
  const { label, required, error } = props;
  return (
    <XFormItem {...rootProps(props)} label={label} required={required} error={error}>
      <TextAreaControl {...props} />
    </XFormItem>
  );
}

function TextAreaControl(props: TextAreaProps) {
  const { caption, maxLength, showCount, disabled } = props;
  const { required, fieldProps } = useFormItem();
  const text = props.value === null ? '' : props.value;
  const { textProps } = useCaretSafeInput(text, props.onChange);
  const { length } = textProps.value;
  // At the limit, keys do nothing any more: the count says why.
  const showsCount = showCount || length === maxLength;
  return (
    <>
      <FieldBox disabled={disabled}>
        <textarea
          {...fieldProps}
          {...textProps}
          rows={4}
          className={`${fieldClass} ${styles.text}`}
          placeholder={props.placeholder}
          maxLength={maxLength}
          disabled={disabled}
          aria-required={required || undefined}
        />
      </FieldBox>
      {(caption || showsCount) && (
        <div className={styles.below}>
          <span>{caption}</span>
          {showsCount && <span>{maxLength ? `${length}/${maxLength}` : length}</span>}
        </div>
      )}
    </>
  );
}
