import styles from './ProgressBar.module.css';

/** A bar filled to so many percent; no screen here shows it, it is there for others. */
export const ProgressBar = ({ progress }: { progress: number }) => (
  <div className={styles.track}>
    <div className={styles.fill} style={{ width: `${progress}%` }} />
  </div>
);
