import styles from './ProgressBar.module.css';

/** A bar filled to so many percent. */
export const ProgressBar = ({ progress }: { progress: number }) => (
  <div className={styles.track}>
    <div className={styles.fill} style={{ width: `${progress}%` }} />
  </div>
);
