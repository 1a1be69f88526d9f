/**
 * Where the bars, the grid and the goal's line stand, in px from the top: the larger a value, the smaller its place.
 */

/** The lines of the grid, from the top, as the designers drew them. */
export const GRID_Y = [40, 93, 140, 190];
/** The baseline that every bar stands on. */
const BASELINE_Y = 210;
/** Where every bar ends that reaches beyond the grid. */
const TOP_Y = 30;
/** The least visible gap between a bar and the goal's line. */
const MIN_GAP = 4;

type GridValues = [number, number, number, number];

/**
 * The values of the four grid lines, from the top; the baseline is 0. There is room above the larger of projection and
 * goal, unless the projection is more than twice the goal: then, as designed, the grid ends at the goal.
 */
export function getGridValues(projection: number, target: number): GridValues {
  const larger = Math.max(projection, target);
  let top = 1.5 * larger;
  if (target > 0 && 2 * target < projection) top = target;
  else if (target > projection) top = 1.2 * larger;
  return [top, top - top / 4, top - (2 * top) / 4, top - (3 * top) / 4];
}

/**
 * From one line to the next, values always grow by a quarter of the top one, though the lines aren't equally far apart.
 * So a value fills the rooms between them one by one, from the baseline up.
 */
export function getY(value: number, [top]: GridValues): number {
  if (value > top) return TOP_Y;
  const quarters = top > 0 ? (4 * value) / top : 0;
  // The first quarter fills the room below the lowest line, the last that below the top one.
  return GRID_Y.reduce((level, y, i) => {
    const room = (GRID_Y[i + 1] ?? BASELINE_Y) - y;
    return level - room * Math.min(1, Math.max(0, quarters - 3 + i));
  }, BASELINE_Y);
}

/** A bar that misses the goal stays clear of the goal's line, however close it comes. */
export function getBarExtent(value: number, gridValues: GridValues, target: number) {
  const highest = value < target ? getY(target, gridValues) + MIN_GAP : TOP_Y;
  const y = Math.min(BASELINE_Y, Math.max(highest, getY(value, gridValues)));
  return { height: BASELINE_Y - y, y };
}

const UNITS: [number, string][] = [
  [1e12, 'T'],
  [1e9, 'B'],
  [1e6, 'M'],
  [1e3, 'K'],
];

/** "22.1K", or "22.10" below a thousand. */
export function formatShort(value: number): string {
  const unit = UNITS.find(([size]) => value >= size);
  return unit ? `${(value / unit[0]).toFixed(1)}${unit[1]}` : value.toFixed(2);
}
