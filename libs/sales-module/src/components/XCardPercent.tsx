import { clock } from '@mobile/platform';
import { XCard, XIcon, XSkeleton } from '@team_tovi/kelpa';
import { memo } from 'react';
import styles from './XCardPercent.module.css';

interface CardPercentProps {
  title: string;
  /** The change since last year, written with sign and unit. */
  percentage: string;
  /** Whether the figure has risen. */
  positiveIndicator?: boolean;
  currentValue: string;
  pastValue: string;
  skeleton?: boolean;
  onClick?(): void;
}

/** One row of a sales list. */
export const XCardPercent = memo(function XCardPercent(props: CardPercentProps) {
  const { title, percentage, positiveIndicator, currentValue, pastValue, skeleton } = props;
  // The card is drawn again with new figures, so these stand beside their own year.
  const year = clock.now().getFullYear();
  if (skeleton) return <CardSkeleton />;
  return (
    <XCard onClick={props.onClick}>
      <div className={styles.head}>
        <span className={styles.title}>{title}</span>
        <strong className={styles.change}>
          {pastValue ? percentage : '-'}
          {pastValue && positiveIndicator !== undefined && (
            <XIcon
              name={positiveIndicator ? 'arrow-up-circle-filled' : 'arrow-down-circle-filled'}
              color={positiveIndicator ? 'green' : 'red'}
              size="xs"
            />
          )}
        </strong>
      </div>
      <div className={styles.years}>
        <span>{year}</span>
        <strong>{currentValue || '-'}</strong>
        <span>{year - 1}</span>
        <strong>{pastValue || '-'}</strong>
        <XIcon name="chevron-right-outline" color="disabled" size="xs" className={styles.arrow} />
      </div>
    </XCard>
  );
});

const CardSkeleton = () => (
  <XCard>
    <div className={styles.head}>
      <XSkeleton type="text" size="l" width="m" />
    </div>
    <div className={styles.years}>
      <XSkeleton type="text" size="s" />
      <XSkeleton type="text" size="s" />
    </div>
  </XCard>
);
