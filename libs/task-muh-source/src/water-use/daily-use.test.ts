import { expect, test } from 'vitest';
import { addUse, average, getUse, type IReading } from './daily-use';

// Full meters, of six or seven digits, begin again at 0. Any other reading below the last one gives a negative use.
test.each([
  [1000, 1250, 250],
  [500, 400, -100],
  [999_990, 10, 20],
  [9_999_990, 10, 20],
  [1_500_000, 10, -1_499_990],
  [999_990, 950_000, -49_990],
])('from %d to %d the store used %d', (earlier, reading, used) => {
  expect(getUse(earlier, reading)).toBe(used);
});

const day = (_id: string, meter_reading?: string): IReading =>
  meter_reading ? { _id, meter_reading, state: 'COMPLETED' } : { _id, state: 'CANCELED' };

test('the use of a day counts from the last day on which the meter was read', () => {
  const rows = [
    day('05', '0001300'),
    day('04'),
    day('03', '0001250'),
    day('02', 'n/d'),
    day('01', '0001000'),
  ];
  // Day 04 was cancelled. The reading of day 02 is no number, so nobody knows the use of that day and of day 03.
  expect(addUse(rows).map(({ diff }) => diff)).toEqual([
    50,
    undefined,
    undefined,
    undefined,
    undefined,
  ]);
});

test.each([
  [[1, 2], 2],
  [[-1, -2], -1],
  [[], 0],
])('the average of %j is %d', (values, mean) => expect(average(values)).toBe(mean));
