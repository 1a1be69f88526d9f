import { clock } from '@mobile/platform';
import { afterEach, expect, test } from 'vitest';
import { taskExpire } from './task-expire';

afterEach(() => clock.set());

const HOUR = 3_600_000;
/** 20:00 in the store, three hours before it closes. */
const EVENING = '2026-05-20T23:00:00Z';
/** 23:30 in the store on May 20, half an hour after it has closed. In UTC it is May 21 already. */
const NIGHT = '2026-05-21T02:30:00Z';

test.each([
  // "rg" and "apv" have to be done within 48 hours. They have the tag if that time is up before the store closes. "asv"
  // has it from the sixth day on, "lcm" always, and "apc" never.
  ['rg', EVENING, 44, false],
  ['rg', EVENING, 45, true],
  ['rg', EVENING, 100, true],
  ['apv', NIGHT, 47.5, true],
  ['apv', NIGHT, 23, false],
  ['asv', EVENING, 143, false],
  ['asv', EVENING, 144, true],
  ['lcm', EVENING, 0, true],
  ['apc', EVENING, 100, false],
])('a task of the kind "%s" at %s, %d hours old, expires today: %s', (type, now, age, tagged) => {
  clock.set(new Date(now));
  const created_at = new Date(Date.parse(now) - age * HOUR).toISOString();
  expect(taskExpire({ type, created_at })).toEqual(
    tagged ? [{ state: 'error', text: 'Expira hoje' }] : undefined,
  );
});

test.each([
  ['2026-05-20T00:00:00.000Z', true],
  ['2026-05-21T00:00:00.000Z', false],
  ['2026-05-19T00:00:00.000Z', false],
  ['amanhã', false],
])('at 23:30 on May 20, a task whose last day is %s expires today: %s', (deadline, tagged) => {
  clock.set(new Date(NIGHT));
  const row = { type: 'lp', origin: 'ABI', created_at: deadline };
  const task = { type: 'aea', created_at: '2026-05-01T12:00:00Z', end_at: deadline };
  expect([taskExpire(row) !== undefined, taskExpire(task) !== undefined]).toEqual([tagged, tagged]);
});

test('without a readable time of creation, only kinds that always expire today have the tag', () => {
  const created_at = 'x';
  expect(taskExpire({ type: 'rg', created_at })).toBeUndefined();
  expect(taskExpire({ type: 'ae', created_at })).toBeDefined();
});
