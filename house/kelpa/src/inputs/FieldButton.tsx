import type { MouseEvent, ReactNode } from 'react';
import { FieldBox, type FieldLook, fieldClass } from './FieldBox';
import styles from './FieldButton.module.css';
import { useFormItem } from './XFormItem';

interface FieldButtonProps extends FieldLook {
  /** What was chosen; empty while nothing is. */
  text?: string;
  placeholder?: string;
  /** Marks the empty field, where no label does. */
  required?: boolean;
  /** For screen readers, which announce the dialog. */
  opensDialog?: boolean;
  /** Takes a second line where it is too long for one. */
  wraps?: boolean;
  /** Other controls beside it in the same box. */
  end?: ReactNode;
  /** Part of the button itself, such as a chevron. */
  endIcon?: ReactNode;
  onClick(event: MouseEvent<HTMLButtonElement>): void;
}

/** A field that takes no typing: a tap leads to where its value is chosen. */
export function FieldButton(props: FieldButtonProps) {
  const { text, placeholder, required, opensDialog, wraps, end, endIcon, onClick, ...look } = props;
  const { label = placeholder, fieldProps } = useFormItem();
  const shown = text || placeholder || '';
  return (
    <FieldBox {...look} end={end}>
      <button
        {...fieldProps}
        type="button"
        className={`${fieldClass} ${styles.button}`}
        disabled={look.disabled}
        aria-haspopup={opensDialog ? 'dialog' : undefined}
        aria-label={label && label !== shown ? `${label}, ${shown}` : shown}
        onClick={onClick}
      >
        <span
          className={styles.text}
          data-empty={!text || undefined}
          data-wraps={wraps}
          data-required={(required && !text) || undefined}
        >
          {shown}
        </span>
        {endIcon}
      </button>
    </FieldBox>
  );
}
