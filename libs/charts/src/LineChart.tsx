import { lazy, Suspense } from 'react';
import type { LineChartProps } from './line/types';

const LineDrawing = lazy(() => import('./line/LineDrawing'));

/** Below the plot, in px: the row of labels, and the legend. Entries that can be tapped are taller. */
const getLegendHeight = ({ clickToHide }: LineChartProps) => 20 + (clickToHide ? 44 : 32);

/**
 * Series of values as lines over a row of labels. A page holds one such chart at most: the ids in its drawing are
 * fixed.
 */
export function LineChart(props: LineChartProps) {
  return (
    <Suspense fallback={<div style={{ height: props.height + getLegendHeight(props) }} />}>
      <LineDrawing {...props} />
    </Suspense>
  );
}
