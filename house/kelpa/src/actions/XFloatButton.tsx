import { createPortal } from 'react-dom';
import type { TapHandler } from '../button-props';
import { usePageParts } from '../frame/page-parts';
import { XIcon } from '../icon';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import styles from './XFloatButton.module.css';

export interface FloatButtonProps extends RootProps {
  icon: string;
  label: string;
  /** The only look and the only place that there are. */
  type?: 'solid';
  placement?: 'right';
  size?: 'l';
  /** Shown for 4 seconds when the button appears. */
  tooltip?: string;
  disabled?: boolean;
  onClick?: TapHandler;
}

/** Floats at the lower right: above the page's footer or, if there is no page around it, on the screen. */
export function XFloatButton(props: FloatButtonProps) {
  const { icon, label, size, tooltip, disabled, onClick } = props;
  const { floatingButtons } = usePageParts();
  const button = (
    <div
      {...rootProps(props, styles.root, !floatingButtons && styles.outsidePage)}
      data-size={size}
    >
      {tooltip && (
        <span className={styles.tooltip} role="status">
          {tooltip}
        </span>
      )}
      <button
        type="button"
        className={styles.button}
        aria-label={label}
        disabled={disabled}
        onClick={onClick}
      >
        <XIcon name={icon} size="m" />
      </button>
    </div>
  );
  return floatingButtons ? createPortal(button, floatingButtons) : button;
}
