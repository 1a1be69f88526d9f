import { expect, test } from 'vitest';
import { addLine, type CountLine, countOf, typeInto } from './count-lines';

const typed = (text: string, isWeightVariable = false, before = '7') =>
  typeInto([{ position: 1, value: before }], 1, text, isWeightVariable)[0]?.value;

const lines = (...values: string[]): CountLine[] =>
  values.map((value, at) => ({ position: at + 1, value }));

test.each([
  ['3,5', false, '3'],
  ['3,5', true, '3,5'],
  ['12345', false, '12345'],
  ['123456', false, '7'],
  ['1,234', true, '1,234'],
  ['1,2345', true, '7'],
  ['007', false, '0'],
  ['', true, ''],
])('"%s" typed for a weighed product (%s) leaves "%s"', (_text, isWeighed, left) =>
  expect(typed(_text, isWeighed)).toBe(left),
);

test.each([
  ['nothing typed', [''], undefined],
  ['a zero', ['0'], 0],
  ['several amounts and an empty line', ['2', '3', ''], 5],
  ['amounts whose sum has a tail in binary', ['0,1', '0,2', '1,005'], 1.305],
  ['an unfinished decimal', ['5,'], 5],
])('%s comes to the right total', (_, values, total) =>
  expect(countOf(lines(...values))).toBe(total),
);

test('a line that is added after others were removed has a position of its own', () => {
  const left = lines('1', '2', '3').filter(({ value }) => value !== '2');
  expect(addLine(left).map(({ position }) => position)).toEqual([1, 3, 4]);
});
