import { describe, expect, it } from 'vitest';
import {
  createGuideLines,
  createPoints,
  createScale,
  getLabelX,
  getPlotWidth,
  toNumbers,
} from './plot';

const WIDTH = 235;
const HEIGHT = 190;

describe('the values beside the guide lines, for', () => {
  // The highest line has the largest value. It has 40 if no value is above 0, or if one of them is no number.
  it.each([
    ['no values', [], [40, 30, 20, 10, 0]],
    ['only zeros', [0, 0], [40, 30, 20, 10, 0]],
    ['positive values', [0, '12.5'], [13, 9, 6, 3, 0]],
    ['negative values', [-5, '-1'], [40, 29, 18, 6, -5]],
    ['a text without a number', [100, '-'], [40, 30, 20, 10, 0]],
  ])('%s', (_, data, expected) => {
    const levels = createGuideLines(createScale(toNumbers(data)), HEIGHT);
    expect(levels.map(({ value }) => value)).toEqual(expected);
    expect(levels.map(({ y }) => y)).toEqual([20, 60, 100, 140, 180]);
  });
});

describe('the points', () => {
  const places = (values: number[], labels: number) =>
    createPoints(values, labels, createScale(values), WIDTH, HEIGHT).map(({ x, y }) => [x, y]);

  type Row = [how: string, values: number[], labels: number, places: [x: number, y: number][]];

  it.each<Row>([
    [
      'spread over the whole width',
      [0, 10, 5],
      3,
      [
        [20, 180],
        [120, 20],
        [220, 100],
      ],
    ],
    [
      'more values than labels: only the newest are drawn, on the scale of all',
      [20, 10, 0],
      2,
      [
        [20, 100],
        [220, 180],
      ],
    ],
    [
      'fewer values than labels: they still take the whole width',
      [10, 0],
      12,
      [
        [20, 20],
        [220, 180],
      ],
    ],
    [
      'no labels: all values are drawn',
      [10, 0],
      0,
      [
        [20, 20],
        [220, 180],
      ],
    ],
    ['a single value stands in the middle', [8], 1, [[120, 20]]],
  ])('%s', (_, values, labels, expected) => {
    expect(places(values, labels)).toEqual(expected);
  });
});

it('moves the outer labels inwards, and puts a single label in the middle', () => {
  expect([0, 1, 2].map((i) => getLabelX(i, 3, WIDTH))).toEqual([30, 120, 210]);
  expect(getLabelX(0, 1, WIDTH)).toBe(120);
});

it('gives every label its room', () => {
  expect(getPlotWidth(30, 60)).toBe(1775);
  expect(getPlotWidth(12, 50)).toBe(585);
});
