import { lazy, Suspense } from 'react';
import type { DonutProps } from './donut/types';

const DonutDrawing = lazy(() => import('./donut/DonutDrawing'));

/** A ring of shares with a text in its middle and, when asked for, a legend under it. */
export function Donut(props: DonutProps) {
  const place = { width: props.width ?? '100%', aspectRatio: 1, margin: '0 auto' };
  return (
    <Suspense fallback={<div style={place} />}>
      <DonutDrawing {...props} />
    </Suspense>
  );
}
