import { clock } from '@mobile/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { atStoreTime } from '../../testing/checklists';
import { formatDay, formatToday, parseDay } from './review-day';

afterEach(() => vi.unstubAllEnvs());

test.each(['America/Sao_Paulo', 'America/Rio_Branco', 'Europe/Lisbon', 'Asia/Tokyo'])(
  'in the time zone %s, the reviewed day is the date part of its text',
  (zone) => {
    vi.stubEnv('TZ', zone);
    for (const hour of ['00:00:00.000Z', '04:59:00.000Z', '23:59:59.999Z']) {
      const day = parseDay(`2026-03-02T${hour}`);
      expect(day?.toLocaleDateString('pt-BR')).toBe('02/03/2026');
      expect(formatDay(day as Date)).toBe('2026-03-02T12:00:00.000Z');
    }
  },
);

test('a day is still the stores’ day when it is read as a moment in time', () => {
  atStoreTime('22:30');
  expect(clock.isToday(formatToday())).toBe(true);
  expect(clock.isToday(formatDay(new Date(2026, 2, 2)))).toBe(true);
});

test('an address without a readable day gives no day', () => {
  expect(parseDay('hoje')).toBeUndefined();
});
