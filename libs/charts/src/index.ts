export type { Slice } from './arcs';
export { GOAL_COLORS } from './bars/goal-colors';
export { Donut } from './Donut';
export type { DonutProps, LegendTitles } from './donut/types';
export { GoalBars } from './GoalBars';
export { LineChart } from './LineChart';
export type { LineChartProps, LineSeries } from './line/types';
