import { clock } from '@mobile/platform';
import { afterEach, expect, test } from 'vitest';
import { aLine } from '../../testing/a-line';
import type { CountedItem, EntryType } from './counted-item';
import { acceptedQuantity } from './finish-body';
import { isShort } from './is-short';
import { recordCount } from './record-count';

afterEach(() => clock.set());

const pack = { unit: 'FD', invoiced: '2.000', pack: '12' };
/** Half a pack was ordered. */
const part = { unit: 'FD', invoiced: '2.500', pack: '12' };
const piece = { unit: 'UN', invoiced: '24.000' };
const weight = { unit: 'KG', invoiced: '10.500' };

type Case = [typeof piece, EntryType | undefined, number, string, boolean, string];

// How the record is marked in the first pass, whether the end of the count finds it short, and what is accepted.
test.each<Case>([
  [pack, 'ean', 24, 'right', false, '2.000'],
  [pack, 'sku', 12, 'lower', true, '1.000'],
  [pack, 'ean', 6, 'lower', true, '0.500'],
  [pack, 'ean', 36, 'higher', false, '3.000'],
  [pack, undefined, 24, 'right', false, '2.000'],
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
  const record = recordCount({ ...count, pass: 'first' }, '') as CountedItem;
  expect(record).toMatchObject({
    countIsLower: mark === 'lower',
    countIsHigher: mark === 'higher',
    countedItemQuantity: String(total),
    dun14: typeCode === 'dun14' ? '1789' : '',
  });
  expect([isShort(record), acceptedQuantity(record)]).toEqual([short, accepted]);
  const recounted = recordCount({ ...count, pass: 'recount' }, '');
  expect(recounted).toMatchObject({ countIsLower: false, countIsHigher: false });
});

test('a record keeps the time, and the expiry date of the count before unless a new one was chosen', () => {
  clock.set(new Date('2026-03-02T10:00:00Z'));
  const previous = { date: '20260401' } as CountedItem;
  const count = { ...aLine(), entry: {}, total: 2, previous, pass: 'first' as const };
  expect(recordCount(count, '')).toMatchObject({
    sku: 7,
    date: '20260401',
    timeAddedList: '2026-03-02T10:00:00.000Z',
  });
  expect(recordCount(count, '20260501')).toMatchObject({ date: '20260501' });
});

test('a date that is chosen later goes with the quantity as it was; without a count there is none', () => {
  const previous = { countedItemQuantity: '10', countIsLower: true, date: '' } as CountedItem;
  const count = { ...aLine(), entry: {}, total: 0, pass: 'first' as const };
  expect(recordCount({ ...count, previous }, '20260501')).toMatchObject({
    countedItemQuantity: '10',
    countIsLower: true,
    date: '20260501',
  });
  expect(recordCount({ ...count, previous }, '')).toBeUndefined();
  expect(recordCount(count, '20260501')).toBeUndefined();
});
