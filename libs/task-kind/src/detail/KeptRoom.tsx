import type { ReactNode } from 'react';
import styles from './KeptRoom.module.css';

interface KeptRoomProps {
  children: ReactNode;
  /** Shown in the room once it is known that nothing will come. */
  missing?: ReactNode;
}

/**
 * Keeps the room of content that may still come, and doesn't show it. So nothing below it moves from under the user's
 * finger when it comes.
 */
export const KeptRoom = ({ children, missing }: KeptRoomProps) => (
  <div className={styles.room} data-missing={missing !== undefined || undefined}>
    <div className={styles.content} aria-hidden="true">
      {children}
    </div>
    {missing}
  </div>
);
