import { lazy, Suspense } from 'react';
import type { LineChartProps } from './line/types';

const LineDrawing = lazy(() => import('./line/LineDrawing'));

/** The labels and the legend, whose entries are taller where they can be tapped. */
const roomBelow = ({ clickToHide }: LineChartProps) => (clickToHide ? 64 : 52);

/** Series of values as lines over a row of labels; a page holds one such chart. */
export function LineChart(props: LineChartProps) {
  return (
    <Suspense fallback={<div style={{ height: props.height + roomBelow(props) }} />}>
      <LineDrawing {...props} />
    </Suspense>
  );
}
