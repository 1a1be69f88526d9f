import { describe, expect, it } from 'vitest';
import { arcs, getPercent } from './arcs';

/** Each arc of a ring as its label, share and offset. The label of a value is its position. */
const ring = (...values: number[]) =>
  arcs(values.map((value, i) => ({ label: `${i}`, value, color: '#000' }))).map(
    ({ label, percent, offset }) => [label, percent, offset],
  );

describe('the arcs of a ring', () => {
  // The last value lists the arcs. The first arc of every ring has the offset -42: it begins close to eight o'clock.
  it.each([
    ['no values give no arcs', [], []],
    ['values of 0 and less give no arcs', [0, -3], []],
    ['a single value closes the ring', [0, 7], [['1', 100, -42]]],
    [
      'the largest value comes first, wherever it stands in the series',
      [2, 5, 3],
      [
        ['1', 50, -42],
        ['2', 30, -92],
        ['0', 20, -122],
      ],
    ],
    [
      'equal values keep their order, and shares need not add up to 100',
      [1, 1, 1],
      [
        ['0', 33.33, -42],
        ['1', 33.33, -75.33],
        ['2', 33.33, -108.66],
      ],
    ],
  ])('%s', (_, values, expected) => {
    expect(ring(...values)).toEqual(expected);
  });

  it('gives a share of 0 if the total is 0', () => {
    expect(getPercent(0, 0)).toBe(0);
  });
});
