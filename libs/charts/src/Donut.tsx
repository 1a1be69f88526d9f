import { lazy, Suspense } from 'react';
import type { DonutProps } from './donut/types';

const DonutDrawing = lazy(() => import('./donut/DonutDrawing'));

/** A ring of shares with a text in its middle and, when asked for, a legend under it. */
export function Donut(props: DonutProps) {
  return (
    <Suspense fallback={<Placeholder {...props} />}>
      <DonutDrawing {...props} />
    </Suspense>
  );
}

/** Keeps as much room as the drawing will take, so that nothing below moves when it comes. */
function Placeholder({ series, width = '100%', legend, clickToHide }: DonutProps) {
  const hasTitles = typeof legend === 'object' && series.length > 0;
  const legendRows = legend ? series.length + (hasTitles ? 1 : 0) : 0;
  // The least heights of `.toggle` and `.row` in `Legend.module.css`.
  const rowHeight = clickToHide ? 44 : 28;
  return (
    <>
      <div style={{ width, aspectRatio: 1, margin: '0 auto' }} />
      <div style={{ height: legendRows * rowHeight }} />
    </>
  );
}
