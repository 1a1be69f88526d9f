import { XIcon } from '../icon';
import { rootProps } from '../root-props';
import type { Color, RootProps } from '../types';
import styles from './XTag.module.css';

export interface TagProps extends RootProps {
  text: string;
  color?: Color;
  size?: 's' | 'l';
  icon?: string;
  /** Makes it a chip with a close mark. */
  onClose?(): void;
}

export function XTag(props: TagProps) {
  const { text, color = 'gray', size, icon, onClose } = props;
  return (
    <span
      {...rootProps(props, styles.root, onClose && styles.chip)}
      data-color={color}
      data-size={size}
    >
      {icon && <XIcon name={icon} size="xs" />}
      <span className={styles.text}>{text}</span>
      {onClose && (
        <button
          type="button"
          className={styles.close}
          aria-label={`Dispensar ${text}`}
          onClick={(event) => {
            event.stopPropagation();
            onClose();
          }}
        >
          <XIcon name="x-outline" size="xs" />
        </button>
      )}
    </span>
  );
}
