import dayjs from 'dayjs';
import { afterEach, expect, test, vi } from 'vitest';
import { formatPeriod } from './format-period';
import { comparableDay, sameDates, sameWeekdays } from './periods';

afterEach(() => {
  vi.useRealTimers();
});

// Each day is compared with the same weekday of the same week in the last year or, if there is none, with 31 December.
test.each([
  ['2025-01-01', '2024-01-03'],
  ['2025-06-15', '2024-06-16'],
  ['2024-02-29', '2023-03-02'],
  ['2024-12-30', '2023-01-02'],
  ['2025-12-29', '2024-01-01'],
  ['2027-01-01', '2026-12-31'],
  ['2025-12-31', '2024-12-31'],
])('%s is compared with %s', (date, before) => {
  expect(comparableDay(dayjs.utc(date)).format('YYYY-MM-DD')).toBe(before);
});

// At 2:30 UTC on 1 January it is still 31 December in the stores.
test.each([
  {
    now: '2025-12-20T12:00:00Z',
    thisYear: '01/01/2025 - 20/12/2025',
    comparedWeekdays: '03/01/2024 - 21/12/2024',
    comparedDates: '01/01/2024 - 20/12/2024',
  },
  {
    now: '2025-01-01T02:30:00Z',
    thisYear: '01/01/2024 - 31/12/2024',
    comparedWeekdays: '02/01/2023 - 31/12/2023',
    comparedDates: '01/01/2023 - 31/12/2023',
  },
  {
    now: '2024-02-29T12:00:00Z',
    thisYear: '01/01/2024 - 29/02/2024',
    comparedWeekdays: '02/01/2023 - 02/03/2023',
    comparedDates: '01/01/2023 - 01/03/2023',
  },
])('at $now the year so far is $thisYear', ({ now, thisYear, comparedWeekdays, comparedDates }) => {
  vi.useFakeTimers({ now: new Date(now) });
  const { todayStart, todayEnd, comparationStart, comparationEnd } = sameWeekdays();
  expect(`${todayStart} - ${todayEnd}`).toBe(thisYear);
  expect(`${comparationStart} - ${comparationEnd}`).toBe(comparedWeekdays);
  const same = sameDates();
  expect(`${same.comparationStart} - ${same.comparationEnd}`).toBe(comparedDates);
});

test('the day or month is written out', () => {
  vi.useFakeTimers({ now: new Date(2026, 11, 9, 0, 5) });
  const locale = 'pt-BR';
  expect(formatPeriod({ isDay: true, locale })).toBe('Hoje, qua - 09 de dezembro de 2026');
  expect(formatPeriod({ isDay: false, locale })).toBe('Dezembro - 2026');
});
