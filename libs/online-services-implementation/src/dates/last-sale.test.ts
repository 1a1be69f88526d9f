import { expect, test } from 'vitest';
import { lastSaleTexts } from './last-sale';

test.each([
  ['2024-12-21T01:30:00Z', 'Última venda em 20/12/2024 - 22h 30min'],
  ['2024-12-20T14:05:59.900Z', 'Última venda em 20/12/2024 - 11h 05min'],
  ['2024-12-21T01:30:00-03:00', 'Última venda em 21/12/2024 - 01h 30min'],
  ['ontem', ''],
  [undefined, ''],
])('a sale at %s is shown as "%s"', (time, lastUpdate) => {
  expect(lastSaleTexts(time)).toEqual({ lastUpdate, closedTime: '' });
});
