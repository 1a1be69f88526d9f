import { expect, test } from 'vitest';
import type { ISalesRecord, SalesInfo } from '../records';
import { formatListExpiry, parseListExpiry, pickedAmong, toggleProduct } from './user-list-items';

test('the last day of a list stays the same when the list is edited', () => {
  const stored = '2026-03-30T23:30:00';
  expect(formatListExpiry(parseListExpiry(stored) as Date)).toBe(stored);
  expect([parseListExpiry(), parseListExpiry('em breve')]).toEqual([undefined, undefined]);
});

test('two products with the same SKU can be picked one by one', () => {
  const row = (info: SalesInfo) => ({ info }) as ISalesRecord;
  const [small, large, loose] = [
    row({ _sku: '1', _ean: '10' }),
    row({ _sku: '1', _ean: '11' }),
    row({ _sku: '2' }),
  ] as [ISalesRecord, ISalesRecord, ISalesRecord];
  const picked = [small, large, loose].reduce(toggleProduct, []);
  expect(picked).toHaveLength(3);
  expect(toggleProduct(picked, row({ _sku: '1', _ean: '10' }))).toEqual([large, loose]);
  const ofList = [row({ _sku: '1', _ean: '11' }), row({ _sku: '3' })];
  expect(pickedAmong(picked, ofList)).toEqual([large]);
});
