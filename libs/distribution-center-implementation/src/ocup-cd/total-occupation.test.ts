import { expect, test } from 'vitest';
import { totalOccupation } from './total-occupation';
import { ALL_POSITIONS, type IOcupCd, UNBLOCKED } from './use-ocup-cd';

/** Counts of places: all of them, the free ones, and those that aren't blocked. */
const row = (all: unknown, free: unknown, unblocked: unknown = all) =>
  ({
    total_position_by_type: all,
    total_position_empty_by_type: free,
    total_position_unblocked_by_type: unblocked,
    total_position_empty_unblocked_by_type: free,
  }) as IOcupCd;

interface Case {
  rows: IOcupCd[];
  position?: string;
  percent: number;
}

test.each<[string, Case]>([
  ['all places', { rows: [row(120, '10', 100), row('80', 5, 60)], percent: 92.5 }],
  [
    'unblocked places',
    { rows: [row(120, '10', 100), row('80', 5, 60)], position: UNBLOCKED, percent: 90.63 },
  ],
  [
    'rows that can not be read are left out',
    { rows: [row(120, 10), row('n/d', 5), row(80, null)], percent: 91.67 },
  ],
  ['no places', { rows: [row(0, 0)], percent: 0 }],
  ['no rows', { rows: [], percent: 0 }],
])('%s', (_, { rows, position = ALL_POSITIONS, percent }: Case) => {
  expect(totalOccupation(rows, position)).toBe(percent);
});
