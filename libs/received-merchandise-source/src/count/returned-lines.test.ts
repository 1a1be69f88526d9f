import { expect, test } from 'vitest';
import { aLine, aRecord } from '../../testing/a-line';
import { returnedLines } from './returned-lines';
import { uncountedItems } from './uncounted-items';

test('each returned line keeps its reason when the count changes', () => {
  const items = [7, 8, 7, 9].map((sku) => aLine({ sku }).item);
  const linesOf = (...args: Parameters<typeof returnedLines>) =>
    returnedLines(...args).map(({ sku, refusalReasonCode }) => [Number(sku), refusalReasonCode]);
  const counted = [aRecord(8, '1'), aRecord(9, '2')];
  const uncounted = uncountedItems(items, counted);
  expect(linesOf(counted, uncounted)).toEqual([
    [8, undefined],
    [7, undefined],
    [7, undefined],
  ]);
  const [short, , second] = returnedLines(counted, uncounted);
  const choices = [
    { line: second?.lineKey ?? '', refusalReasonCode: '0002' },
    { line: short?.lineKey ?? '', refusalReasonCode: '0001' },
  ];
  expect(linesOf(counted, uncounted, choices)).toEqual([
    [7, '0002'],
    [8, '0001'],
    [7, undefined],
  ]);
  const more = [...counted, aRecord(7, '2')];
  expect(linesOf(more, uncountedItems(items, more), choices)).toEqual([[8, '0001']]);
});
