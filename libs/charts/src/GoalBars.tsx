import { lazy, Suspense } from 'react';
import { type GoalBarsProps, HEIGHT } from './bars/types';

const GoalBarsDrawing = lazy(() => import('./bars/GoalBarsDrawing'));

/** Three bars, and the dashed line of the goal that they are to reach. */
export function GoalBars(props: GoalBarsProps) {
  // Keeps the room free until the drawing is loaded.
  const room = <div style={{ height: HEIGHT }} />;
  return (
    <Suspense fallback={room}>{props.width > 0 ? <GoalBarsDrawing {...props} /> : room}</Suspense>
  );
}
