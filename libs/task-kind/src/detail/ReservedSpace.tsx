import type { ReactNode } from 'react';
import styles from './ReservedSpace.module.css';

/** An invisible sample keeps the room of content that may still come: nothing below moves from under the finger. */
export const ReservedSpace = ({ children }: { children: ReactNode }) => (
  <div className={styles.room} aria-hidden="true">
    {children}
  </div>
);
