import { expect, test } from 'vitest';
import { addLine, type CountLine, countOf } from './count-lines';

const lines = (...values: string[]): CountLine[] =>
  values.map((value, at) => ({ position: at + 1, value }));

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
