import { GOAL_COLORS } from '@mobile/charts';
import { XVSpace } from '@team_tovi/kelpa';
import { useLayoutEffect, useRef, useState } from 'react';
import styles from './BarCard.module.css';
import { BarChart } from './BarChart';
import { Footer } from './Footer';
import { isAboveGoal, titleByFilter, unitOf } from './goal-figures';
import { Header } from './Header';

interface BarCardProps {
  /** The goal of the whole day. */
  goal?: number;
  /** What was sold so far. */
  accumulatedLastHour?: number;
  /** What the goal wants by now. */
  accumulatedTargetHour?: number;
  /** What the day is expected to end with. */
  projectionDay?: number;
  /** "HH:mm": up to when the sales are counted, and the goal, too. */
  salesUntil?: string;
  /** Other apps give it. It isn't read. */
  goalUntil?: string;
  loading?: boolean;
  /** The measure's name as cards have it: "Venda Líq." becomes "Venda Líquida" here. */
  seeBy?: string;
}

/** Services have no goal: the card is for other apps (see `barrel.ts`). */
export function BarCard(props: BarCardProps) {
  const { goal, accumulatedLastHour = 0, accumulatedTargetHour = 0, loading = false } = props;
  const { projectionDay, salesUntil } = props;
  const measure = titleByFilter(props.seeBy);
  const card = useRef<HTMLDivElement>(null);
  const [width, setWidth] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other figures may come with another layout
  useLayoutEffect(() => setWidth(card.current?.clientWidth ?? 0), [projectionDay]);

  return (
    // Other apps may name the frame in their styles.
    <div ref={card} id="card-graphic" className={`card-graphic-flash ${styles.card}`}>
      <XVSpace size="xs" />
      <Header
        loading={loading}
        titleGraphic={measure ? `Tendência de ${measure} (dia)` : 'Tendência (dia)'}
        goalLabel="Meta:"
        goal={goal}
        seeBy={measure}
        projectionDay={projectionDay}
      />
      <BarChart
        type={unitOf(measure)}
        data={[accumulatedLastHour, accumulatedTargetHour, projectionDay ?? 0]}
        width={width}
        // Without a goal, its line stands at what was sold so far.
        targetValue={goal || accumulatedLastHour}
        loading={loading}
      />
      <Footer
        loading={loading}
        hourAt={salesUntil?.slice(0, 2)}
        minuteAt={salesUntil?.slice(3, 5)}
        greenColor={GOAL_COLORS.above}
        redColor={GOAL_COLORS.below}
        validateProjectionRelationTarget={isAboveGoal(goal, projectionDay)}
      />
    </div>
  );
}
