import { registerModule } from '@mobile/feature-kit';
import { expect, test } from 'vitest';
import { type FollowUpCode, getFollowUpOptions, getFollowUpsText } from './follow-ups';

const BOTH =
  ', ajuste de estoque e redirecionado para efetuar a solicitação de alteração de preço!';

// `ae` is a stock adjustment, `sap` a new price and `ee` a label. The sentence doesn't tell of labels.
test.each<[string, string]>([
  ['', '!'],
  ['ee', '!'],
  ['ae ee', ' e ajuste de estoque!'],
  ['ee sap', ' e redirecionado para efetuar a solicitação de alteração de preço!'],
  ['ee sap ae', BOTH],
])('for the requests "%s", the sentence ends in "%s"', (codes, ending) => {
  expect(getFollowUpsText(codes.split(' ') as FollowUpCode[])).toBe(ending);
});

const offered = (format_id?: number) =>
  getFollowUpOptions({ format_id })
    .map(({ value }) => value)
    .join(' ');

test('a new price is offered once the build has the form for it', () => {
  expect(offered()).toBe('ae ee');
  registerModule('/tools/price-change');
  expect(offered()).toBe('ae sap ee');
});

test.each([7, 9, 11])('a store of format %d gets neither adjustments nor labels', (format) => {
  expect(offered(format)).toBe('sap');
});
