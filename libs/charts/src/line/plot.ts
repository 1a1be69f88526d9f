/** The room around the plot inside its drawing. */
const LEFT = 20;
const RIGHT = 15;
const TOP = 20;
const BOTTOM = 10;
/** How many guide lines there are. */
const LEVELS = 5;

export interface Point {
  /** The position among the drawn values. */
  index: number;
  x: number;
  y: number;
  value: number;
}

/** Values come as numbers or as texts that begin with one. */
export const toNumbers = (data: (number | string)[]) =>
  data.map((value) => Number.parseFloat(`${value}`));

export interface Scale {
  top: number;
  bottom: number;
}

/**
 * The values at the top and at the bottom of the plot. The plot always includes 0. If no value is positive, or if one
 * is no number, the top is 40: a plot whose top and bottom are both 0 would have no scale.
 */
export function scaleOf(values: number[]): Scale {
  const top = Math.max(0, ...values) || 40;
  const bottom = Math.min(0, ...values) || 0;
  return { top, bottom };
}

/** Where a value stands, in px from the top. */
export const heightOf = (value: number, { top, bottom }: Scale, height: number) =>
  TOP + ((top - value) / (top - bottom)) * (height - TOP - BOTTOM);

/** Where a value stands, in px from the left. A single one stands in the middle. */
export const placeOf = (index: number, count: number, width: number) =>
  LEFT + (count > 1 ? index / (count - 1) : 0.5) * (width - LEFT - RIGHT);

/** The outer labels move inwards, so that they are not cut off. */
export const labelPlace = (index: number, count: number, width: number) =>
  placeOf(index, count, width) + (index === 0 ? 10 : 0) - (index === count - 1 ? 10 : 0);

/** The guide lines, with the values that stand beside them. */
export const levelsOf = ({ top, bottom }: Scale, height: number) =>
  Array.from({ length: LEVELS }, (_, k) => {
    const part = k / (LEVELS - 1);
    return {
      y: TOP + part * (height - TOP - BOTTOM),
      value: Math.round(bottom + (top - bottom) * (1 - part)),
    };
  });

/** The width at which each label has its room. */
export const widthFor = (labels: number, step: number) => step * (labels - 1) + LEFT + RIGHT;

/** The points of the newest values, as many as there are labels. */
export function pointsOf(
  values: number[],
  labels: number,
  scale: Scale,
  width: number,
  height: number,
): Point[] {
  // Without labels all values are drawn: `slice(-0)` gives the whole list.
  const drawn = values.slice(-labels);
  return drawn.map((value, i) => ({
    index: i,
    value,
    x: placeOf(i, drawn.length, width),
    y: heightOf(value, scale, height),
  }));
}

/** The lower corners of the plot. The area under a line is filled down to them. */
export const floorOf = (width: number, height: number) => ({
  left: LEFT,
  right: width - RIGHT,
  y: height - BOTTOM,
});
