import type { ReactNode } from 'react';
import styles from './Place.module.css';

interface PlaceProps {
  /** What is still to come, as far as it is known. */
  of: ReactNode;
  /** What shows until then. */
  children: ReactNode;
}

/** As large as what it stands in for, in letters of any size: nothing below moves from under the user's finger. */
export const Place = ({ of, children }: PlaceProps) => (
  <div className={styles.place}>
    <div className={styles.coming} aria-hidden="true">
      {of}
    </div>
    {children}
  </div>
);
