import { lazy, Suspense } from 'react';
import type { GoalBarsProps } from './bars/types';

const GoalBarsDrawing = lazy(() => import('./bars/GoalBarsDrawing'));

/** Three bars, and the dashed line of the goal that they are to reach. */
export function GoalBars(props: GoalBarsProps) {
  const room = <div style={{ height: 240 }} />;
  return (
    <Suspense fallback={room}>{props.width > 0 ? <GoalBarsDrawing {...props} /> : room}</Suspense>
  );
}
