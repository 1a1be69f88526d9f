import { afterEach, describe, expect, test, vi } from 'vitest';
import { pickInRange, readDays, writeDays } from './days';

const day = (date: number) => new Date(2026, 11, date);

afterEach(() => {
  vi.unstubAllEnvs();
});

test.each([
  ['the first tap begins', [], 14, [14]],
  ['the second ends', [14], 18, [14, 18]],
  ['in order of time', [14], 9, [9, 14]],
  ['the same day twice is a range of one day', [14], 14, [14, 14]],
  ['the third begins anew', [14, 18], 16, [16]],
])('%s', (_, range, tapped, picked) => {
  expect(pickInRange(range.map(day), day(tapped))).toEqual(picked.map(day));
});

describe.each(['America/Sao_Paulo', 'Asia/Tokyo'])('in %s', (zone) => {
  test.each([
    ['a date with its time', () => new Date(2026, 11, 20, 23, 59), '20/12/2026'],
    ['a day without time', () => '2026-12-20', '20/12/2026'],
    ['a picked day that was kept as text', () => day(20).toISOString(), '20/12/2026'],
    ['a range', () => [day(1), '2026-12-05'], '01/12/2026 - 05/12/2026'],
    ['nothing', () => [undefined, null, '', 'amanhã'], ''],
  ])('%s reads as the day of this device', (_, value, shown) => {
    vi.stubEnv('TZ', zone);
    const days = readDays(value());
    expect(writeDays(days)).toBe(shown);
    expect(days.every((one) => one.getHours() === 0)).toBe(true);
  });
});
