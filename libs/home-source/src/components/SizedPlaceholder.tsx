import type { ReactNode } from 'react';
import styles from './SizedPlaceholder.module.css';

interface SizedPlaceholderProps {
  /** What is loading. It is drawn invisibly, for its size. */
  content: ReactNode;
  children: ReactNode;
}

/**
 * As large as what is loading, whatever size of letters the user has set, so that nothing below moves from under their
 * finger.
 */
export const SizedPlaceholder = ({ content, children }: SizedPlaceholderProps) => (
  <div className={styles.stack}>
    <div className={styles.content} aria-hidden="true">
      {content}
    </div>
    {children}
  </div>
);
