import { GOAL_COLORS, GoalBars } from '@mobile/charts';
import { useEffect, useRef, useState } from 'react';
import frame from '../cards/card.module.css';
import { XSkeleton, XTag } from '../feedback';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import { gapToGoal } from './gap-to-goal';
import { createFormatter, createShortFormatter, type Formatting } from './number-formats';
import styles from './XBarGraph.module.css';

interface BarGraphProps extends RootProps {
  /** Three bars: reached so far, due so far, expected at the end. */
  chartData: { labels: string[]; target: number; values: number[] };
  title: string;
  titleTarget: string;
  /** Until when the first two bars count, "HH:mm". */
  hourMin: string;
  /** The goal is that of the month, not that of today. */
  isMonth?: boolean;
  /** Such as "pt-BR". */
  locale: string;
  formatting: Formatting;
  loading?: boolean;
}

/** Sales, due and projected, under the line of their goal. */
export function XBarGraph(props: BarGraphProps) {
  const { chartData, title, titleTarget, hourMin, isMonth, locale, formatting, loading } = props;
  const { labels, target } = chartData;
  const [reached = 0, due = 0, projection = 0] = chartData.values;
  const card = useRef<HTMLDivElement>(null);
  const [width, setWidth] = useState(0);
  useEffect(() => {
    const element = card.current;
    if (!element) return;
    const observer = new ResizeObserver(() => setWidth(element.clientWidth));
    observer.observe(element);
    return () => observer.disconnect();
  }, []);

  const format = createFormatter(formatting, locale);
  const gap = gapToGoal(projection, target, formatting, locale);
  const time = `(${hourMin.replace(':', 'h ')}min)`;
  const legend = [
    { color: GOAL_COLORS.reached, detail: time },
    { color: GOAL_COLORS.dueByNow, detail: time },
    {
      color: projection < target ? GOAL_COLORS.below : GOAL_COLORS.above,
      detail: isMonth ? '(mês)' : '(hoje)',
    },
  ];
  const root = { ...rootProps(props, frame.card, styles.root), ref: card };
  if (loading) {
    // As high as the title, the goal, the bars and the legend, so that nothing moves when they come.
    return (
      <div {...root} aria-busy="true">
        <XSkeleton type="text" width="l" style={{ height: 22 }} />
        <XSkeleton type="text" width="m" style={{ height: 28 }} />
        <XSkeleton type="image" width="xl" style={{ height: 224 }} />
        <XSkeleton type="text" width="m" style={{ height: 62 }} />
      </div>
    );
  }
  return (
    <div {...root}>
      <div className={frame.title}>{title}</div>
      <div className={styles.target}>
        {titleTarget}
        <XTag text={format(target)} size="l" />
        {gap && (
          <XTag
            text={gap.text}
            size="l"
            color={gap.isAbove ? 'green' : 'red-refuse'}
            icon={gap.isAbove ? 'arrow-up-circle-filled' : 'arrow-down-circle-filled'}
          />
        )}
      </div>
      <div className={styles.chart}>
        <GoalBars
          values={[reached, due, projection]}
          target={target}
          width={width}
          format={format}
          formatLine={createShortFormatter(locale)}
        />
      </div>
      <ul className={styles.legend}>
        {legend.map(({ color, detail }, i) => (
          <li key={labels[i]}>
            <i style={{ background: color }} />
            <b>{labels[i]}</b>
            <span>{detail}</span>
          </li>
        ))}
      </ul>
    </div>
  );
}
