import type { ReactNode } from 'react';
import styles from './ReservedSpace.module.css';

/** Keeps the room of content that may still come, so that nothing below moves from under the user's finger. */
export const ReservedSpace = ({ children }: { children: ReactNode }) => (
  <div className={styles.room} aria-hidden="true">
    {children}
  </div>
);
