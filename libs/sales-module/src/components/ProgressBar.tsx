import styles from './ProgressBar.module.css';

/** Filled to `progress` percent. Only other apps show it. */
export const ProgressBar = ({ progress }: { progress: number }) => (
  <div className={styles.track}>
    <div className={styles.fill} style={{ width: `${progress}%` }} />
  </div>
);
