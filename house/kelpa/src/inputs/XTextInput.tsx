import type { ChangeEvent, FocusEventHandler, KeyboardEventHandler } from 'react';
import { XButtonIcon } from '../actions';
import type { TapHandler } from '../button-props';
import { rootProps } from '../root-props';
import { FieldBox, type FieldLook, fieldClass } from './FieldBox';
import { FieldButton } from './FieldButton';
import { parseNumber } from './number-draft';
import { useCaretSafeInput } from './use-caret-safe-input';
import { type FormItemProps, useFormItem, XFormItem } from './XFormItem';

interface TextInputProps extends Omit<FormItemProps, 'children'>, FieldLook {
  /** Without it, the field keeps its own text. */
  value?: string | number | null;
  onChange?(event: ChangeEvent<HTMLInputElement>): void;
  placeholder?: string;
  /** "currency" takes a number: the text stays as it was typed while it stands for the same number as `value`. */
  type?: 'text' | 'currency';
  inputMode?: 'text' | 'numeric' | 'decimal' | 'search';
  /** These two stop no key: the screen has to refuse what doesn't fit. */
  pattern?: string;
  maxNumber?: number;
  maxLength?: number;
  /** Stands inside the field: clear, look up, add. */
  button?: {
    icon: string;
    label: string;
    type?: 'solid' | 'tonal' | 'default';
    disabled?: boolean;
    onClick: TapHandler;
  };
  /** Without `onChange` the field takes no typing and is a button. */
  onClick?: TapHandler;
  onFocus?: FocusEventHandler<HTMLInputElement>;
  onBlur?: FocusEventHandler<HTMLInputElement>;
  onKeyDown?: KeyboardEventHandler<HTMLInputElement>;
}

/** A line of text, shown exactly as `value` says. */
export function XTextInput(props: TextInputProps) {
  const { label, required, error, value, onChange, onClick, button } = props;
  const text = value === null ? '' : value?.toString();
  const look = {
    icon: props.icon,
    size: props.size,
    sunken: props.sunken,
    disabled: props.disabled,
    end: button && <XButtonIcon size="s" type="default" {...button} />,
  };
  return (
    <XFormItem {...rootProps(props)} label={label} required={required} error={error}>
      {onClick && !onChange ? (
        <FieldButton {...look} text={text} placeholder={props.placeholder} onClick={onClick} />
      ) : (
        <FieldBox {...look}>
          <TextControl {...props} value={text} />
        </FieldBox>
      )}
    </XFormItem>
  );
}

/** The kit has the same component under two names. */
export { XTextInput as XTextField };

function TextControl(props: TextInputProps & { value?: string }) {
  const { required, fieldProps } = useFormItem();
  const isNumber = props.type === 'currency';
  const { textProps } = useCaretSafeInput(
    props.value,
    props.onChange,
    isNumber ? parseNumber : undefined,
  );
  return (
    <input
      {...fieldProps}
      {...textProps}
      type="text"
      className={fieldClass}
      placeholder={props.placeholder}
      inputMode={isNumber ? 'decimal' : props.inputMode}
      enterKeyHint={props.inputMode === 'search' ? 'search' : undefined}
      pattern={props.pattern}
      max={props.maxNumber}
      maxLength={props.maxLength}
      disabled={props.disabled}
      aria-required={required || undefined}
      autoComplete="off"
      autoCorrect="off"
      onClick={props.onClick}
      onFocus={props.onFocus}
      onBlur={props.onBlur}
      onKeyDown={props.onKeyDown}
    />
  );
}
