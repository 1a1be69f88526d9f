import { XCheckbox } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import styles from './SelectableRow.module.css';

interface SelectableRowProps {
  /** Absent while the user isn't choosing. */
  isSelected?: boolean;
  toggle(): void;
  children: ReactNode;
}

export const SelectableRow = ({ isSelected, toggle, children }: SelectableRowProps) => (
  <div className={styles.root}>
    {isSelected !== undefined && <XCheckbox checked={isSelected} onChange={toggle} />}
    {children}
  </div>
);
