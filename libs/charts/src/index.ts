export { type Arc, arcs, type Slice } from './arcs';
export { GOAL_COLORS } from './bars/goal-colors';
export type { GoalBarsProps } from './bars/types';
export { Donut } from './Donut';
export type { ColumnTitles, DonutProps } from './donut/types';
export { GoalBars } from './GoalBars';
export { LineChart } from './LineChart';
export type { LineChartProps, LineSeries } from './line/types';
