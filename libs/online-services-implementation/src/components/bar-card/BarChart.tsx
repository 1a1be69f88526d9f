import { GoalBars } from '@mobile/charts';
import { formatByUnit, type Unit } from './goal-figures';

interface BarChartProps {
  type: Unit;
  /** Sold so far, due so far, expected at the end of the day. */
  data: [number, number, number];
  /** The card's width in pixels; 0 until it is known. */
  width: number;
  targetValue: number;
  loading: boolean;
}

const PLACEHOLDER = { height: 280 };

export function BarChart({ type, data, width, targetValue, loading }: BarChartProps) {
  if (loading || !width) return <div style={PLACEHOLDER} />;
  return (
    <GoalBars
      values={data}
      target={targetValue}
      width={width}
      unit={type}
      format={formatByUnit[type]}
    />
  );
}
