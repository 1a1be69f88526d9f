import { expect, test } from 'vitest';
import { alsoAskedFor, type FollowUpCode, followUpOptions } from './follow-ups';

const BOTH =
  ', ajuste de estoque e redirecionado para efetuar a solicitação de alteração de preço!';

test.each<[string, string]>([
  ['', '!'],
  ['ee', '!'],
  ['ae ee', ' e ajuste de estoque!'],
  ['ee sap', ' e redirecionado para efetuar a solicitação de alteração de preço!'],
  ['ee sap ae', BOTH],
])('asked for "%s", the sentence ends in "%s"', (codes, ending) => {
  expect(alsoAskedFor(codes.split(' ') as FollowUpCode[])).toBe(ending);
});

test.each([
  [1, 'ae sap ee'],
  [undefined, 'ae sap ee'],
  [7, 'ae sap'],
  [9, 'ae sap'],
  [11, 'ae sap'],
])('a store of format %s may ask for %s', (format_id, codes) => {
  expect(
    followUpOptions({ format_id })
      .map(({ value }) => value)
      .join(' '),
  ).toBe(codes);
});
