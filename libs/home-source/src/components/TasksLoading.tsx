import { useHasPainted } from '@mobile/feature-kit';
import { XBox, XSkeleton } from '@team_tovi/kelpa';
import { memo } from 'react';
import { CardSkeleton } from './CardSkeleton';
import { HomeIndicator } from './HomeIndicator';
import { SizedPlaceholder } from './SizedPlaceholder';
import styles from './TasksLoading.module.css';

/** The placeholder for the card with the day's progress. */
export const IndicatorSkeleton = () => (
  <SizedPlaceholder content={<HomeIndicator />}>
    <div className={styles.indicator}>
      <XSkeleton type="image" size="s" />
      <div className={styles.texts}>
        <XSkeleton type="text" width="l" />
        <XSkeleton type="text" size="s" width="m" />
      </div>
    </div>
  </SizedPlaceholder>
);

/**
 * The tab "Tarefas" until the user's rights are known. Memoized, since the tab around it is drawn several times until
 * then.
 */
export const TasksLoading = memo(() => {
  const isDrawn = useHasPainted();
  // The placeholders begin to pulse once they are on the screen: the first frame would come later with the pulse.
  return (
    <XBox gap="m" className={isDrawn ? undefined : styles.pulseless}>
      <IndicatorSkeleton />
      <CardSkeleton />
      <CardSkeleton />
      <CardSkeleton />
      <CardSkeleton />
    </XBox>
  );
});
