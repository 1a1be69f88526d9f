import { clock } from '@mobile/platform';
import { afterEach, expect, test } from 'vitest';
import { aLine } from '../../testing/a-line';
import type { CountedItem, EntryType, Pass } from './counted-item';
import { acceptedQuantity } from './finish-body';
import { isShort } from './is-short';
import { recordCount } from './record-count';

afterEach(() => clock.set());

const pack = { unit: 'FD', invoiced: '2.000', pack: '12' };
/** Half a pack was ordered. */
const part = { unit: 'FD', invoiced: '2.500', pack: '12' };
const piece = { unit: 'UN', invoiced: '24.000' };
const weight = { unit: 'KG', invoiced: '10.500' };

type Case = [typeof piece, EntryType, number, string, boolean, string];

// How the record is marked in the first pass, whether the end of the count finds it short, and what is accepted.
test.each<Case>([
  [pack, 'ean', 24, 'right', false, '2.000'],
  [pack, 'sku', 12, 'lower', true, '1.000'],
  [pack, 'ean', 6, 'lower', true, '0.500'],
  [pack, 'ean', 36, 'higher', false, '3.000'],
  [part, 'ean', 30, 'right', false, '2.500'],
  [part, 'ean', 24, 'lower', true, '2.000'],
  [pack, 'dun14', 2, 'right', false, '2.000'],
  [pack, 'dun14', 1, 'lower', true, '1.000'],
  [piece, 'ean', 24, 'right', false, '24.000'],
  [piece, 'sku', 10, 'lower', true, '10.000'],
  [weight, 'ean', 10.5, 'right', false, '10.500'],
  [weight, 'ean', 10.2, 'lower', true, '10.200'],
  [weight, 'ean', 10.9, 'higher', false, '10.900'],
  [weight, 'ean', 11.2, 'higher', false, '10.500'],
])('%o by %s: %d', (line, typeCode, total, mark, short, accepted) => {
  const count = { ...aLine(line), entry: { typeCode, code: '1789' }, total };
  const record = recordCount({ ...count, pass: 1 }, '');
  expect(record).toMatchObject({
    countIsLower: mark === 'lower',
    countIsHigher: mark === 'higher',
    countedItemQuantity: String(total),
    dun14: typeCode === 'dun14' ? '1789' : '',
  });
  expect([isShort(record), acceptedQuantity(record)]).toEqual([short, accepted]);
  const recounted = recordCount({ ...count, pass: 4 as Pass }, '');
  expect([recounted.countIsLower, recounted.countIsHigher]).toEqual([false, false]);
});

test('a record keeps the time, and the expiry date of the count before unless a new one was chosen', () => {
  clock.set(new Date('2026-03-02T10:00:00Z'));
  const previous = { date: '20260401' } as CountedItem;
  const count = { ...aLine(), entry: {}, total: 2, previous, pass: 1 as Pass };
  expect(recordCount(count, '')).toMatchObject({
    sku: 7,
    date: '20260401',
    timeAddedList: '2026-03-02T10:00:00.000Z',
  });
  expect(recordCount(count, '20260501').date).toBe('20260501');
});
