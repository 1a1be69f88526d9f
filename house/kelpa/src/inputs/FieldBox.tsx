import type { ReactNode } from 'react';
import { XIcon } from '../icon';
import { cx } from '../root-props';
import styles from './FieldBox.module.css';

export interface FieldLook {
  icon?: string;
  size?: 's' | 'l';
  /** Grey and without a border, for searching. */
  sunken?: boolean;
  disabled?: boolean;
}

interface FieldBoxProps extends FieldLook {
  /** The input or button that fills the box, in the class `fieldClass`. */
  children: ReactNode;
  /** Stands at the end: a button, a chevron. */
  end?: ReactNode;
}

export const fieldClass = styles.field;

/** What every field looks like: a box that shows focus and errors of the control within. */
export function FieldBox({ icon, size, sunken, disabled, children, end }: FieldBoxProps) {
  return (
    <div
      className={cx(
        styles.box,
        size && styles[size],
        sunken && styles.sunken,
        icon && styles.hasIcon,
      )}
      data-disabled={disabled || undefined}
    >
      {icon && <XIcon name={icon} size="s" className={styles.icon} />}
      {children}
      {end && <span className={styles.end}>{end}</span>}
    </div>
  );
}
