import { expect, test } from 'vitest';
import { aLine, aRecord } from '../../testing/a-line';
import { compareWithInvoice, joinLines } from './joined-lines';

test('a product is counted once for all of its lines in one unit, by the codes of each', () => {
  const first = aLine().item;
  const pack = aLine({ unit: 'FD' }).item;
  const other = aLine({ sku: 8 }).item;
  const free = { ...aLine({ unit: 'un', invoiced: '0.500' }).item, refs: ['790'] };
  expect(joinLines([first, pack, other, free])).toEqual([
    { ...first, refs: ['789', '790'], invoiceItemQuantity: '2.500' },
    pack,
    other,
  ]);
});

test('what an older version of the app has counted against the first line is short of the others', () => {
  const items = joinLines([aLine(), aLine(), aLine({ sku: 8 })].map(({ item }) => item));
  const [older, other] = [aRecord(7, '2'), aRecord(8, '2')];
  const compared = compareWithInvoice([older, other], items);
  expect(compared).toEqual([{ ...older, invoiceItemQuantity: '4.000', countIsLower: true }, other]);
  expect(compared[1]).toBe(other);
});
