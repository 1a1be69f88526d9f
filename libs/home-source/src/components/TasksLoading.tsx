import { XBox, XSkeleton } from '@team_tovi/kelpa';
import { CardSkeleton } from './CardSkeleton';
import styles from './TasksLoading.module.css';

/** The tasks tab before the store's tasks are known. */
export function TasksLoading() {
  return (
    <XBox gap="m">
      <div className={styles.indicator}>
        <XSkeleton type="image" size="s" />
        <div className={styles.texts}>
          <XSkeleton type="text" width="l" />
          <XSkeleton type="text" size="s" width="m" />
        </div>
      </div>
      <CardSkeleton />
      <CardSkeleton />
      <CardSkeleton />
      <CardSkeleton />
    </XBox>
  );
}
