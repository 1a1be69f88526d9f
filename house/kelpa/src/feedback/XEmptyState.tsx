import { XSymbol } from '../icon';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import styles from './XEmptyState.module.css';

export interface EmptyStateProps extends RootProps {
  /** Chooses the picture. */
  type:
    | 'up-to-date'
    | 'not-found'
    | 'no-permission'
    | 'warning'
    | 'enable-notification'
    | 'all-in-order';
  title?: string;
  subtitle?: string;
  /** Stands in the middle of the height that is left. */
  centered?: boolean;
}

/** Says why there is nothing to show. */
export function XEmptyState({ type, title, subtitle, centered, ...rest }: EmptyStateProps) {
  return (
    <div {...rootProps(rest, styles.root)} data-centered={centered || undefined}>
      <span className={styles.picture}>
        <XSymbol name={type} size="xl" />
      </span>
      {title && <p className={styles.title}>{title}</p>}
      {subtitle && <p className={styles.subtitle}>{subtitle}</p>}
    </div>
  );
}
