import { describe, expect, it } from 'vitest';
import { barFor, goalHeight, linesFor, shortNumber } from './goal-geometry';

/** The goal line, then the height of each bar. */
function drawn(values: [number, number, number], target: number) {
  const lines = linesFor(values[2], target);
  return [goalHeight(lines, target), ...values.map((v) => barFor(v, lines, target).height)];
}

describe('bars under a goal', () => {
  it.each([
    ['projection below the goal', [100, 1000, 950], 1000, [66.5, 10, 145, 140]],
    ['projection above the goal', [300, 500, 1000], 800, [121.5, 10, 40, 100]],
    ['goal at half of the scale', [375, 1125, 1000], 750, [151.5, 20, 120, 100]],
    ['goal low on the scale', [0, 700, 1000], 600, [175.5, 10, 60, 100]],
    ['projection above twice the goal', [100, 450, 1000], 400, [66.5, 20, 180, 180]],
    ['no goal and no sales', [0, 0, 0], 0, [93.5, 20, 20, 20]],
    ['no goal', [10, 0, 100], 0, [93.5, 20, 20, 20]],
    ['sold more than projected', [1200, 500, 1000], 800, [121.5, 155, 40, 100]],
  ] as const)('%s', (_, values, target, expected) => {
    expect(drawn([...values], target)).toEqual(expected);
  });

  it('stands every bar on one floor', () => {
    expect(barFor(950, linesFor(950, 1000), 1000)).toEqual({ height: 140, y: 70 });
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
  expect(shortNumber(value)).toBe(text);
});
