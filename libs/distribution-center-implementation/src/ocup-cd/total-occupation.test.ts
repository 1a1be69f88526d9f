import { expect, test } from 'vitest';
import { ALL_POSITIONS, type IOcupCd, UNBLOCKED } from './state';
import { totalOccupation } from './total-occupation';

const row = (all: unknown, free: unknown, unblocked: unknown = all) =>
  ({
    total_position_by_type: all,
    total_position_empty_by_type: free,
    total_position_unblocked_by_type: unblocked,
    total_position_empty_unblocked_by_type: free,
  }) as IOcupCd;

test.each([
  [[row(120, '10', 100), row('80', 5, 60)], ALL_POSITIONS, 92.5],
  [[row(120, '10', 100), row('80', 5, 60)], UNBLOCKED, 90.63],
  [[row(120, 10), row('n/d', 5), row(80, null)], ALL_POSITIONS, 91.67],
  [[row(0, 0)], ALL_POSITIONS, 0],
  [[], ALL_POSITIONS, 0],
])('case %#: %3$s percent are taken', (rows, position, percent) => {
  expect(totalOccupation(rows, position)).toBe(percent);
});
