/*
 * Draws a button with a store's logo and label; choosing another store is left to the caller's
 * `onClick`.
 */
import type { TapHandler } from '../button-props';
import { XIcon } from '../icon';
import { Logo } from '../media/Logo';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import styles from './XStoreSelector.module.css';

interface StoreSelectorProps extends RootProps {
  label: string;
  logo: string;
  size?: 's' | 'm';
  /**
   * Blocks the tap and also removes the chevron, so that the store is shown as plain information
   * with nothing to open.
   */
  disabled?: boolean;
  onClick?: TapHandler;
}

/** The store that the app works for, and the way to another one. */
export function XStoreSelector(props: StoreSelectorProps) {
  const { label, logo, size = 's', disabled, onClick } = props;
  return (
    <button
      {...rootProps(props, styles.root)}
      type="button"
      data-size={size}
      disabled={disabled}
      onClick={onClick}
    >
      <Logo name={logo} />
      <span className={styles.label}>{label}</span>
      {!disabled && <XIcon name="chevron-down-outline" size="xs" />}
    </button>
  );
}
