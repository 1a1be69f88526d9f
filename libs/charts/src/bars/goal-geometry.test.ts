import { describe, expect, it } from 'vitest';
import { formatShort, getBarExtent, getGridValues, getY } from './goal-geometry';

type ThreeBars = [reached: number, due: number, projection: number];

/** Heights in px from the top of the drawing: 210 is the baseline. */
interface Drawn {
  goal: number;
  bars: ThreeBars;
}

function drawn(values: ThreeBars, target: number): Drawn {
  const lines = getGridValues(values[2], target);
  const bars = values.map((value) => Math.round(getBarExtent(value, lines, target).y)) as ThreeBars;
  return { goal: Math.round(getY(target, lines)), bars };
}

describe('the line of the goal, and the top of each bar', () => {
  type Row = [what: string, values: ThreeBars, target: number, drawn: Drawn];

  it.each<Row>([
    [
      'the projection misses the goal by a fifth',
      [9120, 11_000, 15_768],
      19_434,
      { goal: 75, bars: [162, 146, 107] },
    ],
    [
      'the projection just misses the goal: its bar stays clear of the line',
      [300, 600, 999],
      1000,
      { goal: 75, bars: [190, 140, 79] },
    ],
    ['the goal is just reached', [400, 500, 1000], 1000, { goal: 109, bars: [187, 173, 109] }],
    [
      'the projection is far above the goal: its bar ends just above the grid',
      [400, 100, 1000],
      400,
      { goal: 40, bars: [40, 190, 30] },
    ],
    ['there is no goal', [0, 0, 1000], 0, { goal: 210, bars: [210, 210, 109] }],
    ['all values are 0', [0, 0, 0], 0, { goal: 210, bars: [210, 210, 210] }],
    ['more was returned than sold', [-50, 500, 1000], 800, { goal: 134, bars: [210, 173, 109] }],
  ])('%s', (_, values, target, expected) => {
    expect(drawn(values, target)).toEqual(expected);
  });
});

it.each([
  [40_000, '40.0K'],
  [600, '600.00'],
  [2_500_000, '2.5M'],
  [1_875_000, '1.9M'],
  [625_000, '625.0K'],
  [3e9, '3.0B'],
  [1e12, '1.0T'],
])('shortens %d to %s', (value, text) => {
  expect(formatShort(value)).toBe(text);
});
