import { afterEach, expect, test, vi } from 'vitest';
import { clock } from './clock';
import { onRenewal, type RenewalPace, tellRenewal } from './renewal';

const at = (time: string) => clock.set(new Date(`2026-03-${time}:00-03:00`));
afterEach(() => clock.set());

type Row = [what: string, pace: RenewalPace | undefined, toldAt: string[], renewals: number];

test.each<Row>([
  ['what was just loaded is not loaded again', undefined, ['02T18:00', '02T18:04'], 0],
  ['a renewal counts for a few minutes', undefined, ['02T18:05', '02T18:09', '02T18:10'], 2],
  ['another day counts at once', undefined, ['02T23:59', '03T00:00'], 2],
  ['what hangs on the day alone', 'once a day', ['02T22:00', '03T07:00', '03T12:00'], 1],
  ['what is wanted each time', 'each time', ['02T18:00', '02T18:00'], 2],
])('%s', (_, pace, times, count) => {
  at('02T18:00');
  const renew = vi.fn();
  const leave = onRenewal(renew, pace);
  for (const time of times) {
    at(time);
    tellRenewal();
  }
  leave();
  at('09T18:00');
  tellRenewal();
  expect(renew).toHaveBeenCalledTimes(count);
});
