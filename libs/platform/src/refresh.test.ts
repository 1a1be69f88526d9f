import { afterEach, expect, test, vi } from 'vitest';
import { clock } from './clock';
import { emitRefreshDue, onRefreshDue, type RefreshInterval } from './refresh';

/** Sets the clock to a day and a time of March, such as "02T18:00". */
const at = (time: string) => clock.set(new Date(`2026-03-${time}:00-03:00`));
afterEach(() => clock.set());

type Row = [what: string, pace: RefreshInterval | undefined, toldAt: string[], refreshes: number];

/** The data was loaded on March 2 at 18:00. Each row lists the times at which `emitRefreshDue` is called. */
test.each<Row>([
  ['data that was just loaded is not refreshed', undefined, ['02T18:00', '02T18:04'], 0],
  ['data is refreshed after five minutes', undefined, ['02T18:05', '02T18:09', '02T18:10'], 2],
  ['data is refreshed at once on another day', undefined, ['02T23:59', '03T00:00'], 2],
  ['data can be refreshed once a day', 'once a day', ['02T22:00', '03T07:00', '03T12:00'], 1],
  ['data can be refreshed each time', 'on every wake', ['02T18:00', '02T18:00'], 2],
])('%s', (_, pace, times, count) => {
  at('02T18:00');
  const refresh = vi.fn();
  const leave = onRefreshDue(refresh, pace);
  for (const time of times) {
    at(time);
    emitRefreshDue();
  }
  leave();
  at('09T18:00');
  emitRefreshDue();
  expect(refresh).toHaveBeenCalledTimes(count);
});
