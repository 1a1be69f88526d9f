import { clock } from '@mobile/platform';
import { type Color, XCard, XIcon, XSkeleton, XText } from '@team_tovi/kelpa';
import styles from './XCardIndicator.module.css';

interface CardIndicatorProps {
  title?: string;
  /** The change since last year, as written. */
  referentialIndicative?: string;
  /** "%" or "pp". */
  suffixText?: string;
  color?: Color;
  /** The arrow of the change. It points up after a fall: users know these cards that way. */
  icon?: string;
  currentValue?: string;
  pastValue?: string;
  loading?: boolean;
  onClick?(): void;
}

/** One measure on a dashboard. */
export function XCardIndicator(props: CardIndicatorProps) {
  const { title, referentialIndicative, suffixText, color, icon, loading } = props;
  const year = clock.now().getFullYear();
  if (loading) {
    return (
      <XCard>
        <div className={styles.card}>
          <XSkeleton type="text" size="m" width="m" />
          <XSkeleton type="text" size="l" width="s" />
          <XSkeleton type="text" size="s" width="l" />
          <XSkeleton type="text" size="s" width="l" />
        </div>
      </XCard>
    );
  }
  return (
    <XCard onClick={props.onClick}>
      <div className={styles.card}>
        <div className={styles.head}>
          <XText fontSize={11}>{title}</XText>
          <XIcon name="chevron-right-outline" size="xs" color="disabled" />
        </div>
        <div className={styles.change}>
          <XText weight="bold" color={color} fontSize={9}>
            {`${referentialIndicative ?? ''}${suffixText ?? ''}`}
          </XText>
          {icon && (
            <XIcon name={icon} size="xs" color={icon === 'chevron-up-filled' ? 'red' : 'green'} />
          )}
        </div>
        <Year year={year} value={props.currentValue} />
        <Year year={year - 1} value={props.pastValue} />
      </div>
    </XCard>
  );
}

const Year = ({ year, value }: { year: number; value?: string }) => (
  <div className={styles.year}>
    <span>{year}</span>
    <strong>{value}</strong>
  </div>
);
