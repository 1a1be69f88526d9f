import { expect, test } from 'vitest';
import { timeLeft, timeLeftText } from './time-left';

test.each([
  ['02:00', '15hrs e 0min'],
  ['12:00', '5hrs e 0min'],
  ['15:30', '1hr e 30min'],
  ['16:00', '1hr e 0min'],
  ['16:01', '59min'],
  ['16:59', '1min'],
  ['17:00', undefined],
  ['23:59', undefined],
])('at %s, the time left until 17:00 is %s', (time, text) => {
  const left = timeLeft(new Date(`2026-03-02T${time}:42`), 17);
  expect(left && timeLeftText(left)).toBe(text);
});
