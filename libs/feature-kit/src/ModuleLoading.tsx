import { XPage } from '@team_tovi/kelpa';
import styles from './ModuleLoading.module.css';

/** Holds the place of a module whose code is on its way, but only where that takes a while. */
export const ModuleLoading = () => <XPage skeleton className={styles.late} />;
