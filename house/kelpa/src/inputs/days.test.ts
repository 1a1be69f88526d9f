import { afterEach, describe, expect, test, vi } from 'vitest';
import { formatDays, parseDays, pickInRange } from './days';

const day = (date: number) => new Date(2026, 11, date);

afterEach(() => {
  vi.unstubAllEnvs();
});

test.each([
  ['the first tap begins a range', [], 14, [14]],
  ['the second tap ends the range', [14], 18, [14, 18]],
  ['a second tap on an earlier day begins the range there', [14], 9, [9, 14]],
  ['two taps on a day make a range of one day', [14], 14, [14, 14]],
  ['the third tap begins a new range', [14, 18], 16, [16]],
])('%s', (_, range, tapped, picked) => {
  expect(pickInRange(range.map(day), day(tapped))).toEqual(picked.map(day));
});

describe.each(['America/Sao_Paulo', 'Asia/Tokyo'])('in %s', (zone) => {
  test.each([
    ['a date with a time is shown as its day', () => new Date(2026, 11, 20, 23, 59), '20/12/2026'],
    ['a text without a time is that very day', () => '2026-12-20', '20/12/2026'],
    [
      'a picked day that was kept as text is the same day',
      () => day(20).toISOString(),
      '20/12/2026',
    ],
    [
      'a range is shown with both its days',
      () => [day(1), '2026-12-05'],
      '01/12/2026 - 05/12/2026',
    ],
    ['values that name no day are left out', () => [undefined, null, '', 'amanhã'], ''],
  ])('%s', (_, value, shown) => {
    vi.stubEnv('TZ', zone);
    const days = parseDays(value());
    expect(formatDays(days)).toBe(shown);
    expect(days.every((one) => one.getHours() === 0)).toBe(true);
  });
});
