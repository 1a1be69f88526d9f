import { expect, test } from 'vitest';
import { formatDay, isSameCode, isSameValue, parseDay, parseNumber, parseTime } from './erp-values';

test.each([
  // Only a point is a decimal mark, so a number ends before a comma.
  ['17.345', 17.345],
  ['000012.000', 12],
  ['12,5', 12],
  ['-3', -3],
  [0, 0],
  ['', undefined],
  [null, undefined],
  [undefined, undefined],
  ['N/A', undefined],
  ['Infinity', undefined],
])('the number %j is %s', (value, number) => {
  expect(parseNumber(value)).toBe(number);
});

test.each([
  ['20270105', '2027-01-05', '05/01/2027'],
  [20270105, '2027-01-05', '05/01/2027'],
  ['2027-01-05', '2027-01-05', '05/01/2027'],
  ['2027-01-05T03:00:00.000Z', '2027-01-05', '05/01/2027'],
  ['00000000', undefined, '-'],
  ['0000-00-00', undefined, '-'],
  ['20271305', undefined, '-'],
  ['', undefined, '-'],
  [null, undefined, '-'],
])('the day %j is %s', (value, day, text) => {
  expect([parseDay(value), formatDay(value, '-')]).toEqual([day, text]);
});

test.each([
  ['083005', '08:30:05'],
  [83005, '08:30:05'],
  [0, '00:00:00'],
  ['08:30:05', '08:30:05'],
  ['', undefined],
  [undefined, undefined],
])('the time %j is %s', (value, time) => {
  expect(parseTime(value)).toBe(time);
});

test.each([
  // Zeros at the beginning don't count. Without any other digit, there is no code.
  ['000000000000012345', 12345, true],
  ['12345', '12346', false],
  [undefined, undefined, false],
  ['', '000', false],
])('%j and %j are the same code: %s', (one, other, isSame) => {
  expect(isSameCode(one, other)).toBe(isSame);
});

test.each([
  [3, '3.000', true],
  ['3', 3, true],
  [0, null, false],
  [undefined, null, true],
  ['', null, false],
  [['a'], ['a'], true],
  ['Sim', 'Não', false],
])('a service that was sent %j and gives %j has kept the value: %s', (sent, kept, isSame) => {
  expect(isSameValue(sent, kept)).toBe(isSame);
});
