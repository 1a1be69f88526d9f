import type { TapHandler } from '../button-props';
import { XIcon } from '../icon';
import { rootProps } from '../root-props';
import type { RootProps, Step } from '../types';
import { Spinner } from './Spinner';
import styles from './XButtonIcon.module.css';

export interface ButtonIconProps extends RootProps {
  icon: string;
  type?: 'solid' | 'tonal' | 'default';
  state?: 'neutral' | 'success' | 'error';
  size?: Step;
  loading?: boolean;
  disabled?: boolean;
  /** What it does, for those who don't see the icon. */
  label: string;
  onClick?: TapHandler;
}

export function XButtonIcon(props: ButtonIconProps) {
  const { icon, type = 'default', state = 'neutral', size = 'm', loading, disabled } = props;
  return (
    <button
      {...rootProps(props, styles.root)}
      type="button"
      data-type={type}
      data-tone={state}
      data-size={size}
      disabled={disabled}
      aria-label={props.label}
      aria-disabled={loading || undefined}
      aria-busy={loading || undefined}
      // Not `disabled`, which takes the focus away. Nor may the tap reach a card around the button.
      onClick={loading ? (event) => event.stopPropagation() : props.onClick}
    >
      {loading ? <Spinner /> : <XIcon name={icon} size={size === 'xs' ? 's' : 'm'} />}
    </button>
  );
}
