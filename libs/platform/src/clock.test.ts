import { afterEach, expect, test } from 'vitest';
import { clock } from './clock';
import { daysUntil } from './days';

afterEach(() => clock.set());

test.each([
  // The store is three hours behind UTC.
  ['2026-05-20T02:59:59Z', '2026-05-19'],
  ['2026-05-20T03:00:00Z', '2026-05-20'],
])('at %s the day in the store is %s', (instant, day) => {
  clock.set(new Date(instant));
  expect(clock.todayDateString()).toBe(day);
  expect(clock.now().toISOString()).toBe(instant.replace('Z', '.000Z'));
});

test.each([
  ['2026-05-19', 0],
  ['2026-05-20T00:00:00.000Z', 1],
  ['2026-05-18T23:59:59.000Z', -1],
  ['2026-06-19', 31],
])('shortly before midnight on 2026-05-19, %s is %i days away', (day, days) => {
  clock.set(new Date('2026-05-20T02:59:59Z'));
  expect(daysUntil(day)).toBe(days);
});
