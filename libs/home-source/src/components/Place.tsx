import type { ReactNode } from 'react';
import styles from './Place.module.css';

interface PlaceProps {
  /** What is to come. It is drawn invisibly, for its size. */
  of: ReactNode;
  /** The placeholder that is shown meanwhile. */
  children: ReactNode;
}

/**
 * A placeholder that is exactly as large as what is to come, whatever size of letters the user has set. So nothing
 * below it moves from under their finger.
 */
export const Place = ({ of, children }: PlaceProps) => (
  <div className={styles.place}>
    <div className={styles.coming} aria-hidden="true">
      {of}
    </div>
    {children}
  </div>
);
