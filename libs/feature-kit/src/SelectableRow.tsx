import { XCheckbox } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import styles from './SelectableRow.module.css';

interface SelectableRowProps {
  /** Absent while the user isn't choosing. */
  isChosen?: boolean;
  toggle(): void;
  children: ReactNode;
}

/** A row that has a checkbox while the user chooses among several. */
export const SelectableRow = ({ isChosen, toggle, children }: SelectableRowProps) => (
  <div className={styles.root}>
    {isChosen !== undefined && <XCheckbox checked={isChosen} onChange={toggle} />}
    {children}
  </div>
);
