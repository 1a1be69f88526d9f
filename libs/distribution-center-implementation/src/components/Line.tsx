import type { ReactNode } from 'react';
import styles from './Line.module.css';

/** A label on the left, and what belongs to it on the right. */
export const Line = ({ children }: { children: ReactNode }) => (
  <div className={styles.line}>{children}</div>
);
