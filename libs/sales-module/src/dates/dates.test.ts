import { clock } from '@mobile/platform';
import { afterEach, expect, test } from 'vitest';
import { mountWeekComparizon } from './comparable-day';
import { lastUpdateTexts } from './last-update';
import { sameDates, sameWeekdays } from './periods';

afterEach(() => clock.set());

test.each([
  // A day is compared with the same weekday of the same week, one year before.
  ['2024-02-29', '2023-03-02'],
  ['2025-12-31', '2025-01-01'],
  ['2026-01-01', '2025-01-02'],
  ['2021-12-28', '2020-12-22'],
  // The first days of January can belong to the last week of the old year.
  ['2022-01-02', '2020-12-27'],
  // Week 53 of a year after one of 52.
  ['2026-12-31', '2025-12-29'],
  ['2027-01-02', '2025-12-29'],
])('%s is compared with %s', (day, comparable) => {
  expect(mountWeekComparizon(new Date(day)).toISOString().slice(0, 10)).toBe(comparable);
});

test.each([
  [
    '2025-03-10T14:35Z',
    {
      today: '01/03/2025 10/03/2025',
      comparable: '02/03/2024 11/03/2024',
      sameDate: '01/03/2024 10/03/2024',
    },
  ],
  [
    '2025-04-01T03:00Z',
    {
      today: '01/04/2025 01/04/2025',
      comparable: '02/04/2024 02/04/2024',
      sameDate: '01/04/2024 01/04/2024',
    },
  ],
  [
    // The year before has no 29 February, so its 1 March takes that place.
    '2024-02-29T15:00Z',
    {
      today: '01/02/2024 29/02/2024',
      comparable: '02/02/2023 02/03/2023',
      sameDate: '01/02/2023 01/03/2023',
    },
  ],
])('the compared periods of the month at %s', (now, { today, comparable, sameDate }) => {
  clock.set(new Date(now));
  const { todayStart, todayEnd, comparationStart, comparationEnd } = sameWeekdays();
  expect(`${todayStart} ${todayEnd}`).toBe(today);
  expect(`${comparationStart} ${comparationEnd}`).toBe(comparable);
  const same = sameDates();
  expect(`${same.comparationStart} ${same.comparationEnd}`).toBe(sameDate);
});

test.each([
  [
    '2025-03-10T14:35:12Z',
    { update: '10/03/2025 - 11h 35min', closed: '10h 59min', hour: '11:35' },
  ],
  [
    '2025-03-10T01:20:00Z',
    { update: '09/03/2025 - 22h 20min', closed: '21h 59min', hour: '22:20' },
  ],
  [
    '2025-03-10T03:05:00Z',
    { update: '10/03/2025 - 00h 05min', closed: '23h 59min', hour: '00:05' },
  ],
])('an update at %s is told in store time', (time, { update, closed, hour }) => {
  expect(lastUpdateTexts(time)).toEqual({
    lastUpdate: `Última atualização em ${update}`,
    closedTime: `Comparativo hora fechada - ${closed}`,
    hour,
  });
});

test.each([undefined, '', 'ontem', '2025-99-10T14:35'])('%j tells no time', (time) => {
  expect(lastUpdateTexts(time)).toEqual({ lastUpdate: '', closedTime: '', hour: '' });
});
