import { XDivider } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import styles from './ListRow.module.css';

export const ListRow = ({ children }: { children: ReactNode }) => (
  <>
    <div className={styles.root}>{children}</div>
    <XDivider />
  </>
);
