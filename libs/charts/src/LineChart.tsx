import { lazy, Suspense } from 'react';
import type { LineChartProps } from './line/types';

const LineDrawing = lazy(() => import('./line/LineDrawing'));

/** Series of values as lines over a row of labels; a page holds one such chart. */
export function LineChart(props: LineChartProps) {
  return (
    <Suspense fallback={<div style={{ height: props.height + 52 }} />}>
      <LineDrawing {...props} />
    </Suspense>
  );
}
