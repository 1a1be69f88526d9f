import type { ReactNode } from 'react';
import { XIcon } from '../icon';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import styles from './XAlert.module.css';

export interface AlertProps extends RootProps {
  type: 'info' | 'success' | 'warning' | 'error';
  title?: string;
  /** By default that of the type; `false` for none. */
  icon?: string | false;
  children?: ReactNode;
}

/** A notice that is part of the page. */
export function XAlert(props: AlertProps) {
  const { type, title, children } = props;
  const icon = props.icon ?? (type === 'info' ? 'info-bold-filled' : 'alert-bold-filled');
  return (
    <div
      {...rootProps(props, styles.root)}
      role={type === 'error' || type === 'warning' ? 'alert' : 'status'}
      data-type={type}
    >
      {icon && <XIcon name={icon} size="s" className={styles.icon} />}
      <div className={styles.text}>
        {title && <strong className={styles.title}>{title}</strong>}
        {children}
      </div>
    </div>
  );
}
