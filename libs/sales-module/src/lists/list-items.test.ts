import { expect, test } from 'vitest';
import type { ISalesRecord, SalesInfo } from '../records';
import { fromExpiry, pickedAmong, toExpiry, toggleProduct } from './list-items';

test('a list that is edited again and again keeps its last day', () => {
  const stored = '2026-03-30T23:30:00';
  expect(toExpiry(fromExpiry(stored) as Date)).toBe(stored);
  expect([fromExpiry(), fromExpiry('em breve')]).toEqual([undefined, undefined]);
});

test('two products of one number are picked apart', () => {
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
