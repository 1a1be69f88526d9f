import { afterEach, expect, test } from 'vitest';
import { clock } from './clock';

afterEach(() => clock.set());

test.each([
  ['2026-05-20T02:59:59Z', '2026-05-19'],
  ['2026-05-20T03:00:00Z', '2026-05-20'],
])('at %s the store writes %s', (instant, day) => {
  clock.set(new Date(instant));
  expect(clock.todayDateString()).toBe(day);
  expect(clock.now().toISOString()).toBe(instant.replace('Z', '.000Z'));
});
