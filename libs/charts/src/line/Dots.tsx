import { cx } from '../cx';
import styles from './LineDrawing.module.css';
import type { Point } from './plot';
import { useRemovedItems } from './use-removed-items';

interface DotsProps {
  /** Browser tests find the dots by it. */
  id: string;
  points: Point[];
  color: string;
  /** The index of the dot that was tapped. */
  active?: number;
  onPress?(index: number): void;
}

/** With a comma: 1.857 would be read as thousands. */
const formatValue = (value: number): string => String(value).replace('.', ',');

/** A value that is no number has no place. */
const hasPosition = ({ y }: Point) => !Number.isNaN(y);

/** The points of a series. The room around a small dot takes the tap as well. */
export function Dots({ id, points, color, active, onPress }: DotsProps) {
  // Points that have just gone are drawn for a moment longer, while they shrink.
  const leaving = useRemovedItems(points);
  return (
    <g id={id}>
      {[...points, ...leaving].map((point) => {
        if (!hasPosition(point)) return null;
        const dot = (
          <circle
            key={point.index}
            className={styles.dot}
            cx={point.x}
            cy={point.y}
            r={point.index < points.length ? 5 : 0}
            fill={color}
          />
        );
        if (!onPress) return dot;
        const press = () => onPress(point.index);
        return (
          // biome-ignore lint/a11y/useSemanticElements: a drawing has no buttons of its own
          <g
            key={point.index}
            className={styles.press}
            role="button"
            tabIndex={0}
            aria-label={formatValue(point.value)}
            aria-pressed={point.index === active}
            onClick={press}
            onKeyDown={({ key }) => key === 'Enter' && press()}
          >
            <circle className={styles.touch} cx={point.x} cy={point.y} r={20} />
            {dot}
          </g>
        );
      })}
    </g>
  );
}

interface ValuesProps {
  /** Browser tests find the values by it. */
  id: string;
  points: Point[];
  isShown(index: number): boolean;
}

/** The values written above their points. */
export function Values({ id, points, isShown }: ValuesProps) {
  const leaving = useRemovedItems(points);
  return (
    <g id={id}>
      {[...points, ...leaving].map(
        (point) =>
          hasPosition(point) && (
            <text
              key={point.index}
              className={cx(styles.value, point.index >= points.length && styles.gone)}
              style={{ transform: `translate(${point.x}px, ${point.y - 10}px)` }}
              visibility={isShown(point.index) ? undefined : 'hidden'}
            >
              {formatValue(point.value)}
            </text>
          ),
      )}
    </g>
  );
}
