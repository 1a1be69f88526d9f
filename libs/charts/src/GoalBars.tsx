import { lazy, Suspense } from 'react';
import type { GoalBarsProps } from './bars/types';

const GoalBarsDrawing = lazy(() => import('./bars/GoalBarsDrawing'));

/** In px. Keeps its room free until the drawing is loaded. */
const HEIGHT = 240;

/** Three bars, and the dashed line of the goal that they are to reach. */
export function GoalBars(props: GoalBarsProps) {
  const room = <div style={{ height: HEIGHT }} />;
  return (
    <Suspense fallback={room}>
      {props.width > 0 ? <GoalBarsDrawing {...props} height={HEIGHT} /> : room}
    </Suspense>
  );
}
