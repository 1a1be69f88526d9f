import { afterEach, expect, test } from 'vitest';
import { currencyApproval, dropLeadingZeros, formatDate, joinTexts, textOf } from './formats';

test.each<[unknown, unknown, string]>([
  [1234.5, 'BRL', 'R$ 1.234,50'],
  ['1234.5', 'BRL', 'R$ 1.234,50'],
  [0, 'BRL', 'R$ 0,00'],
  [37.12345, 'UF', 'CLF 37,1235'],
  [37, 'UF', 'CLF 37,00'],
  [1234.567, undefined, '1.234,57'],
  [1234.5, '', '1.234,50'],
  [1234.5, 'R$', '1.234,50'],
  [1234.5, { code: 'BRL' }, '1.234,50'],
  [undefined, 'BRL', ''],
  [null, 'BRL', ''],
  // The minus behind the amount can't be read, so the amount is shown as it came.
  ['1234.50-', 'BRL', '1234.50-'],
])('the amount %j in %j is shown as "%s"', (value, currency, text) => {
  expect(currencyApproval(value, currency).replaceAll('\u00a0', ' ')).toBe(text);
});

const zone = process.env.TZ;
afterEach(() => {
  process.env.TZ = zone;
});

test.each<[string, unknown, string, string?]>([
  ['America/Sao_Paulo', '2026-05-10', '10/05/2026'],
  ['Asia/Tokyo', '2026-05-10', '10/05/2026'],
  ['America/Sao_Paulo', '2026-05-10T02:30:00.000Z', '09/05/2026'],
  ['America/Sao_Paulo', '2026-05-10T23:30:00', '10/05/2026'],
  // This locale writes hyphens between day, month and year.
  ['America/Sao_Paulo', '2026-05-10', '10/05/2026', 'nl-NL'],
  ['America/Sao_Paulo', '', ''],
  ['America/Sao_Paulo', undefined, ''],
  ['America/Sao_Paulo', '00000000', ''],
  ['America/Sao_Paulo', { day: 1 }, ''],
])('in the time zone %s, the date %j is shown as "%s"', (timeZone, date, text, locale) => {
  process.env.TZ = timeZone;
  expect(formatDate(date, locale)).toBe(text);
});

test.each<[unknown, string]>([
  ['0000000042', '42'],
  ['00000000000012345678901234567890', '12345678901234567890'],
  ['000', '0'],
  ['A-0042', 'A-0042'],
  [undefined, ''],
])('the number %j is shown as "%s"', (value, text) => expect(dropLeadingZeros(value)).toBe(text));

test.each<[unknown, string]>([
  ['text', 'text'],
  [0, '0'],
  [null, ''],
  [{ a: 1 }, ''],
])('the value %j is shown as "%s"', (value, text) => expect(textOf(value)).toBe(text));

test.each([
  [['Ícaro Dantas', 5693], 'Ícaro Dantas ∙ 5693'],
  [['', '5690'], '5690'],
  [['Conta', null], 'Conta'],
])('the names %j are shown as "%s"', (names, text) => {
  expect(joinTexts(...names)).toBe(text);
});
