import { XPage } from '@team_tovi/kelpa';
import styles from './ModuleLoading.module.css';

/** In place of a module whose code takes a while to come. */
export const ModuleLoading = () => <XPage skeleton className={styles.late} />;
