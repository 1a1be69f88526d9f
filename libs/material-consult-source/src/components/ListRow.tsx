import { XDivider } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import styles from './ListRow.module.css';

/** A row in one of the consult's lists, parted from the next. */
export const ListRow = ({ children }: { children: ReactNode }) => (
  <>
    <div className={styles.root}>{children}</div>
    <XDivider />
  </>
);
