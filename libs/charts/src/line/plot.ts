/** The room around the plot inside its drawing. */
const PADDING_LEFT = 20;
const PADDING_RIGHT = 15;
const PADDING_TOP = 20;
const PADDING_BOTTOM = 10;
const GUIDE_LINE_COUNT = 5;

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
 * The values at the plot's top and bottom, with 0 always included. Without a positive value the top is 40: a plot from
 * 0 to 0 would have no scale. As designed, a single value that is no number gives 40 as well, whatever the others are.
 */
export function createScale(values: number[]): Scale {
  const top = Math.max(0, ...values) || 40;
  const bottom = Math.min(0, ...values) || 0;
  return { top, bottom };
}

/** In px from the top. */
export const getY = (value: number, { top, bottom }: Scale, height: number) =>
  PADDING_TOP + ((top - value) / (top - bottom)) * (height - PADDING_TOP - PADDING_BOTTOM);

/** In px from the left. A single value stands in the middle. */
export const getX = (index: number, count: number, width: number) =>
  PADDING_LEFT + (count > 1 ? index / (count - 1) : 0.5) * (width - PADDING_LEFT - PADDING_RIGHT);

/** The outer labels move inwards, so that they are not cut off. */
export const getLabelX = (index: number, count: number, width: number) =>
  getX(index, count, width) + (index === 0 ? 10 : 0) - (index === count - 1 ? 10 : 0);

/** `value` stands beside the line. */
export const createGuideLines = ({ top, bottom }: Scale, height: number) =>
  Array.from({ length: GUIDE_LINE_COUNT }, (_, k) => {
    const part = k / (GUIDE_LINE_COUNT - 1);
    return {
      y: PADDING_TOP + part * (height - PADDING_TOP - PADDING_BOTTOM),
      value: Math.round(bottom + (top - bottom) * (1 - part)),
    };
  });

/** The width at which each label has its room. */
export const getPlotWidth = (labelCount: number, labelWidth: number) =>
  labelWidth * (labelCount - 1) + PADDING_LEFT + PADDING_RIGHT;

/** The points of the newest values, as many as there are labels. */
export function createPoints(
  values: number[],
  labelCount: number,
  scale: Scale,
  width: number,
  height: number,
): Point[] {
  // Without labels all values are drawn: `slice(-0)` gives the whole list.
  const drawn = values.slice(-labelCount);
  return drawn.map((value, i) => ({
    index: i,
    value,
    x: getX(i, drawn.length, width),
    y: getY(value, scale, height),
  }));
}

/** The area under a line is filled down to these. */
export const getBottomCorners = (width: number, height: number) => ({
  left: PADDING_LEFT,
  right: width - PADDING_RIGHT,
  y: height - PADDING_BOTTOM,
});
