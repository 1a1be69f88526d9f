import { XIcon } from '../icon';
import type { Step } from '../types';
import styles from './Spinner.module.css';

/** Turns in the middle of what is busy. */
export function Spinner({ size = 's' }: { size?: Step }) {
  return (
    <span className={styles.root}>
      <XIcon name="loading-outline" size={size} className={styles.wheel} />
    </span>
  );
}
