import styles from './ProgressBar.module.css';

/** A bar, filled to `progress` percent. No screen of this app shows it: apps that build on the sales modules do. */
export const ProgressBar = ({ progress }: { progress: number }) => (
  <div className={styles.track}>
    <div className={styles.fill} style={{ width: `${progress}%` }} />
  </div>
);
