import { XBox, XCard, XIcon, XSkeleton } from '@team_tovi/kelpa';
import styles from './CardSkeleton.module.css';

/** A placeholder for the card of a center (approvals, tasks, audits) while the tasks load. */
export function CardSkeleton() {
  return (
    <XCard>
      <XBox gap="s">
        <XBox orientation="horizontal" gap="m">
          <XSkeleton type="image" className={styles.picture} />
          <XSkeleton type="text" width="m" />
          <XSkeleton type="icon" size="s" className={styles.end} />
          <XIcon name="chevron-right-outline" color="disabled" size="s" />
        </XBox>
        <XSkeleton type="text" size="xs" width="xl" />
      </XBox>
    </XCard>
  );
}
