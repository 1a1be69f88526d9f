import styles from './GoalBarsDrawing.module.css';
import { GOAL_COLORS } from './goal-colors';
import { formatShort, GRID_Y, getBarExtent, getGridValues, getY } from './goal-geometry';
import { type GoalBarsProps, HEIGHT } from './types';

/** On smaller phones the whole drawing shrinks to stay within the card. */
const MIN_WIDTH = 310;

/** In px from the left, for drawings that are wider than 340 px. */
const WIDE_LAYOUT = {
  /** Both ends of the grid's lines, and of the goal's. */
  grid: [60, 344],
  goal: [46, 344],
  /** For each bar: its left edge, and the middles of the texts below it, which stand as the designers drew them. */
  bars: [84, 182, 280],
  values: [93, 192, 290],
  units: [98, 197, 295],
  axis: 42,
  barWidth: 29,
  textSize: 12,
  unitSize: 11,
};

const NARROW_LAYOUT: typeof WIDE_LAYOUT = {
  grid: [50, 300],
  goal: [44, 300],
  bars: [65, 158, 254],
  values: [78, 171, 264],
  units: [78, 171, 267],
  axis: 40,
  barWidth: 25,
  textSize: 10,
  unitSize: 9,
};

/** What `GoalBars` draws once it knows its width. */
export default function GoalBarsDrawing(props: GoalBarsProps) {
  const { values, target, width, unit, format, formatLine = formatShort } = props;
  const layout = width > 340 ? WIDE_LAYOUT : NARROW_LAYOUT;
  const [_reached, _dueByNow, projection] = values;
  const gridValues = getGridValues(projection, target);
  const goalY = getY(target, gridValues);
  const colors = [
    GOAL_COLORS.reached,
    GOAL_COLORS.dueByNow,
    target > projection ? GOAL_COLORS.below : GOAL_COLORS.above,
  ];
  return (
    // biome-ignore lint/a11y/noSvgWithoutTitle: its texts are read as they stand
    <svg
      className={styles.root}
      width={width}
      height={HEIGHT}
      viewBox={`0 0 ${Math.max(width, MIN_WIDTH)} ${HEIGHT}`}
    >
      {gridValues.map((value, i) => (
        <g key={GRID_Y[i]}>
          <line
            className={styles.grid}
            x1={layout.grid[0]}
            x2={layout.grid[1]}
            y1={GRID_Y[i]}
            y2={GRID_Y[i]}
          />
          <text className={styles.axis} x={layout.axis} y={GRID_Y[i]} fontSize={layout.textSize}>
            {formatLine(value)}
          </text>
        </g>
      ))}
      {values.map((value, i) => (
        <g key={layout.bars[i]}>
          <rect
            x={layout.bars[i]}
            width={layout.barWidth}
            ry={15}
            fill={colors[i]}
            {...getBarExtent(value, gridValues, target)}
          />
          <text
            className={styles.unit}
            x={layout.units[i]}
            // The top of the text: `dy` leads to its baseline.
            y={215}
            dy="0.71em"
            fontSize={layout.unitSize}
          >
            {unit}
          </text>
          <text className={styles.value} x={layout.values[i]} y={HEIGHT} fontSize={layout.textSize}>
            {format(value)}
          </text>
        </g>
      ))}
      {target > 0 && (
        <line
          className={styles.goal}
          x1={layout.goal[0]}
          x2={layout.goal[1]}
          y1={goalY}
          y2={goalY}
        />
      )}
    </svg>
  );
}
