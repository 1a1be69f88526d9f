import { expect, test } from 'vitest';
import { aLine, aRecord } from '../../testing/a-line';
import { productKey } from '../invoice/joined-lines';
import { returnedLines } from './returned-lines';
import { uncountedItems } from './uncounted-items';

test('each returned line keeps its reason when the count changes', () => {
  const items = [aLine(), aLine({ sku: 8 }), aLine({ unit: 'FD' }), aLine({ sku: 9 })].map(
    ({ item }) => item,
  );
  const linesOf = (...args: Parameters<typeof returnedLines>) =>
    returnedLines(...args).map((line) => [productKey(line), line.refusalReasonCode]);
  const counted = [aRecord(8, '1'), aRecord(9, '2')];
  const uncounted = uncountedItems(items, counted);
  expect(linesOf(counted, uncounted)).toEqual([
    ['8 un', undefined],
    ['7 un', undefined],
    ['7 fd', undefined],
  ]);
  const choices = [
    { line: '7 fd', refusalReasonCode: '0002' },
    { line: '8 un', refusalReasonCode: '0001' },
  ];
  expect(linesOf(counted, uncounted, choices)).toEqual([
    ['7 fd', '0002'],
    ['8 un', '0001'],
    ['7 un', undefined],
  ]);
  const more = [...counted, aRecord(7, '2')];
  expect(linesOf(more, uncountedItems(items, more), choices)).toEqual([['8 un', '0001']]);
});
