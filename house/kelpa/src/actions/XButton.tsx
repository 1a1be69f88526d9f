import type { TapHandler } from '../button-props';
import { XIcon } from '../icon';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import { Spinner } from './Spinner';
import styles from './XButton.module.css';

export interface ButtonProps extends RootProps {
  text?: string;
  /** "solid" if absent. "default" has a grey border, "outline" one of the app's main colour, and "clear" none. */
  type?: 'solid' | 'outline' | 'clear' | 'tonal' | 'default';
  /** "l" and "xl" fill the width. */
  size?: 's' | 'm' | 'l' | 'xl';
  icon?: string;
  iconPosition?: 'start' | 'end';
  disabled?: boolean;
  /** Shows that its work still runs, and takes no taps. */
  loading?: boolean;
  skeleton?: boolean;
  onClick?: TapHandler;
}

export function XButton(props: ButtonProps) {
  const { text, type = 'solid', size = 'm', icon, iconPosition = 'start' } = props;
  const { disabled, loading, skeleton, onClick } = props;
  const picture = icon && <XIcon name={icon} size="s" />;
  return (
    <button
      {...rootProps(props, styles.root)}
      type="button"
      data-type={type}
      data-size={size}
      data-skeleton={skeleton || undefined}
      disabled={disabled || skeleton}
      aria-disabled={loading || undefined}
      aria-busy={loading || undefined}
      // Not `disabled`, which would take the focus away. The tap must not reach the card around the button, either.
      onClick={loading ? (event) => event.stopPropagation() : onClick}
    >
      <span className={styles.content}>
        {iconPosition === 'start' && picture}
        {text && <span className={styles.text}>{text}</span>}
        {iconPosition === 'end' && picture}
      </span>
      {loading && <Spinner />}
    </button>
  );
}
