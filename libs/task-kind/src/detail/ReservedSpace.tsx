import type { ReactNode } from 'react';
import styles from './ReservedSpace.module.css';

/**
 * Keeps the room of content that may still come, and doesn't show it. So nothing below it moves from under the user's
 * finger when it comes.
 */
export const ReservedSpace = ({ children }: { children: ReactNode }) => (
  <div className={styles.room} aria-hidden="true">
    {children}
  </div>
);
