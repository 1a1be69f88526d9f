import { expect, test } from 'vitest';
import { formatDate, formatDateOrEmpty } from './format-date';

const NIGHT = '2024-03-05T02:30:00Z';

test.each([
  // Zone 0 is UTC, and zone -3 is Brasília time. An unknown pattern gives an empty text.
  ['2024-03-05', 'DD/MM/YYYY', 0, '05/03/2024'],
  ['2024-03-05', undefined, undefined, '05/03/24'],
  ['2024-03-05', 'DD/MM', 0, '05/03'],
  [NIGHT, 'DD/MM/YYYY HH:MM', 0, '05/03/2024 ∙ 02:30'],
  [NIGHT, 'DD/MM/YY HH:MM', -3, '04/03/24 ∙ 23:30'],
  ['2024-03-05T03:05:00Z', 'HH:MM', -3, '00:05'],
  [NIGHT, 'YYYY', 0, ''],
  ['', 'DD/MM', 0, ''],
  [null, 'DD/MM', 0, ''],
  [0, 'DD/MM', 0, ''],
])('%j as %j in zone %j is "%s"', (date, pattern, zone, text) => {
  expect(formatDate(date, pattern, zone)).toBe(text);
});

test('the form with a weekday is in Portuguese, and in the time zone of the device', () => {
  const text = formatDate(new Date(2024, 2, 5, 14, 5), 'ddd DD MMM. YYYY · HH:mm');
  expect(text).toMatch(/^ter 05 mar\. 2024 · 14:05$/i);
});

test('an unreadable date throws, and on a screen leaves its place empty', () => {
  expect(() => formatDate('31/12/2024 a')).toThrow(RangeError);
  expect(formatDateOrEmpty('31/12/2024 a')).toBe('');
  expect(formatDateOrEmpty('2024-03-05', 'DD/MM')).toBe('05/03');
});
