import { XBox, XSkeleton, XTag, XText } from '@team_tovi/kelpa';
import styles from './BarCard.module.css';
import { distanceToGoal, formatGoal } from './goal-figures';

interface HeaderProps {
  loading: boolean;
  titleGraphic: string;
  goalLabel: string;
  goal?: number;
  /** The measure's name. */
  seeBy: string;
  /** What the day is expected to end with. */
  projectionDay?: number;
}

export function Header(props: HeaderProps) {
  const { loading, titleGraphic, goalLabel, goal, seeBy, projectionDay } = props;
  const distance = distanceToGoal(seeBy, goal, projectionDay);
  return (
    <XBox gap="s" className={styles.header}>
      <XText weight="bold" fontSize={10} skeleton={loading}>
        {titleGraphic}
      </XText>
      <XBox orientation="horizontal" gap="s" wrap>
        {loading ? (
          <>
            <XSkeleton type="text" size="l" width="l" />
            <XSkeleton type="text" size="l" width="l" />
          </>
        ) : (
          <>
            <XText fontSize={11}>{goalLabel}</XText>
            <XTag size="l" text={formatGoal(seeBy, goal)} />
            {distance && (
              <XTag
                size="l"
                text={distance.text}
                color={distance.isAbove ? 'green' : 'red-refuse'}
                icon={distance.isAbove ? 'arrow-up-circle-filled' : 'arrow-down-circle-filled'}
              />
            )}
          </>
        )}
      </XBox>
    </XBox>
  );
}
