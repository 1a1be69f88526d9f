import type { ReactNode } from 'react';
import styles from './KeptRoom.module.css';

/** Keeps the room of what is still to come: what stands below must not move from under the user's finger. */
export const KeptRoom = ({ children }: { children: ReactNode }) => (
  <div className={styles.room} aria-hidden="true">
    {children}
  </div>
);
