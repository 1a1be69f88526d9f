import { createContext, type ReactNode, useContext, useId } from 'react';
import { XIcon } from '../icon';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import styles from './XFormItem.module.css';

export interface FormItemProps extends RootProps {
  label?: string;
  required?: boolean;
  error?: string;
  children?: ReactNode;
}

interface FormItem {
  fieldId: string;
  label?: string;
  required?: boolean;
  errorId?: string;
}

const FormItemContext = createContext<FormItem | undefined>(undefined);

/** The label and the error of the field that asks, each from the innermost form item around it that has one. */
export function useFormItem() {
  const id = useId();
  const item = useContext(FormItemContext);
  return {
    label: item?.label,
    required: item?.required,
    invalid: item?.errorId !== undefined,
    fieldProps: {
      id: item?.fieldId ?? id,
      'aria-invalid': item?.errorId !== undefined || undefined,
      'aria-describedby': item?.errorId,
    },
  };
}

/** The frame of a field: its label above, what is wrong with it below. */
export function XFormItem({ label, required, error, children, ...rest }: FormItemProps) {
  const id = useId();
  const outerItem = useContext(FormItemContext);
  const item: FormItem = {
    fieldId: label ? id : (outerItem?.fieldId ?? id),
    label: label || outerItem?.label,
    required: required ?? outerItem?.required,
    errorId: error ? `${id}-error` : outerItem?.errorId,
  };
  return (
    <div {...rootProps(rest, styles.root)}>
      {label && (
        <label
          htmlFor={item.fieldId}
          className={styles.label}
          data-required={required || undefined}
        >
          {label}
        </label>
      )}
      <FormItemContext value={item}>{children}</FormItemContext>
      <div aria-live="polite">
        {error && (
          <p id={item.errorId} className={styles.error}>
            <XIcon name="alert-circle-filled" size="xs" />
            {error}
          </p>
        )}
      </div>
    </div>
  );
}
