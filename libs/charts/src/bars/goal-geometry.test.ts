import { describe, expect, it } from 'vitest';
import { barFor, levelOf, linesFor, shortNumber } from './goal-geometry';

/** Where the goal line stands, then the top of each bar; y grows downwards. */
function drawn(values: [number, number, number], target: number) {
  const lines = linesFor(values[2], target);
  const tops = values.map((value) => barFor(value, lines, target).y);
  return [levelOf(target, lines), ...tops].map(Math.round);
}

describe('bars under a goal', () => {
  type Row = [what: string, values: [number, number, number], target: number, drawn: number[]];

  it.each<Row>([
    ['a fifth missed', [9120, 11_000, 15_768], 19_434, [75, 162, 146, 107]],
    ['just missed: the bar stays clear of the line', [300, 600, 999], 1000, [75, 190, 140, 79]],
    ['just reached', [400, 500, 1000], 1000, [109, 187, 173, 109]],
    ['far above: the end just above the top line', [400, 100, 1000], 400, [40, 40, 190, 30]],
    ['no goal', [0, 0, 1000], 0, [210, 210, 210, 109]],
    ['nothing at all', [0, 0, 0], 0, [210, 210, 210, 210]],
    ['more returned than sold', [-50, 500, 1000], 800, [134, 210, 173, 109]],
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
  expect(shortNumber(value)).toBe(text);
});
