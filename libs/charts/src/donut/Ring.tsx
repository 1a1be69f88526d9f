import { arcs, getTotal, type Slice } from '../arcs';
import styles from './Ring.module.css';
import type { DonutProps } from './types';

/** In units of the view box. A circle of this radius is 100 long, so an arc is as long as its share in percent. */
const RADIUS = 15.91549431;
const CENTRE = { cx: 21, cy: 21 };

type RingProps = Pick<DonutProps, 'format' | 'centreText'> & {
  slices: Slice[];
  width: string | number;
  strokeWidth: number;
};

/** Each arc begins over the round end of the one before it. */
export function Ring({ slices, format, centreText, width, strokeWidth }: RingProps) {
  return (
    // biome-ignore lint/a11y/noSvgWithoutTitle: its texts are read as they stand
    <svg className={styles.ring} viewBox="0 0 42 42" style={{ width }}>
      {arcs(slices).map(({ index, color, percent, offset }) => {
        const arc = {
          ...CENTRE,
          r: RADIUS,
          className: styles.arc,
          strokeDasharray: `${percent} ${100 - percent}`,
          strokeDashoffset: offset,
        };
        return (
          <g key={index}>
            {/* A white edge parts it from the arc before. */}
            <circle {...arc} stroke="white" strokeWidth={strokeWidth + 1} />
            <circle {...arc} stroke={color} strokeWidth={strokeWidth} />
          </g>
        );
      })}
      {/* Keeps the texts readable on a card of any colour. */}
      <circle {...CENTRE} r="10" fill="white" />
      <text className={styles.centre} x="21" y="22">
        {centreText}
      </text>
      <text className={styles.total} x="21" y="25">
        {format?.(getTotal(slices))}
      </text>
    </svg>
  );
}

/** Turns while the figures load. It has its own size, whatever the ring's `width`. */
export function LoadingRing() {
  const circle = { ...CENTRE, r: RADIUS, strokeWidth: 4 };
  return (
    <svg className={styles.loading} viewBox="0 0 42 42" width="230" height="230" aria-hidden="true">
      <circle {...circle} fill="white" stroke="#f0f0f0" />
      <circle {...circle} className={styles.turning} stroke="#e0e0e0" strokeDasharray="80 100" />
    </svg>
  );
}
