import { clock } from '@mobile/platform';
import { afterEach, expect, test } from 'vitest';
import { aLine } from '../../testing/a-line';
import type { CountedItem, EntryType } from './counted-item';
import { acceptedQuantity } from './finish-body';
import { isShort, needsRecount } from './is-short';
import { recordCount } from './record-count';

afterEach(() => clock.set());

const pack = { unit: 'FD', invoiced: '2.000', pack: '12' };
/** The third pack was ordered only in half. */
const part = { unit: 'FD', invoiced: '2.500', pack: '12' };
const piece = { unit: 'UN', invoiced: '24.000' };
const weight = { unit: 'KG', invoiced: '10.500' };

interface Case {
  line: typeof piece;
  typeCode?: EntryType;
  total: number;
  /** How the record is marked in the first pass. */
  mark: 'right' | 'lower' | 'higher';
  /** Whether the line is short when the count ends. */
  short: boolean;
  /** What the store takes in. */
  accepted: string;
}

test.each<Case>([
  { line: pack, typeCode: 'ean', total: 24, mark: 'right', short: false, accepted: '2.000' },
  { line: pack, typeCode: 'sku', total: 12, mark: 'lower', short: true, accepted: '1.000' },
  { line: pack, typeCode: 'ean', total: 6, mark: 'lower', short: true, accepted: '0.500' },
  { line: pack, typeCode: 'ean', total: 36, mark: 'higher', short: false, accepted: '3.000' },
  { line: pack, total: 24, mark: 'right', short: false, accepted: '2.000' },
  { line: part, typeCode: 'ean', total: 30, mark: 'right', short: false, accepted: '2.500' },
  { line: part, typeCode: 'ean', total: 24, mark: 'lower', short: true, accepted: '2.000' },
  { line: pack, typeCode: 'dun14', total: 2, mark: 'right', short: false, accepted: '2.000' },
  { line: pack, typeCode: 'dun14', total: 1, mark: 'lower', short: true, accepted: '1.000' },
  { line: piece, typeCode: 'ean', total: 24, mark: 'right', short: false, accepted: '24.000' },
  { line: piece, typeCode: 'sku', total: 10, mark: 'lower', short: true, accepted: '10.000' },
  { line: weight, typeCode: 'ean', total: 10.5, mark: 'right', short: false, accepted: '10.500' },
  { line: weight, typeCode: 'ean', total: 10.2, mark: 'lower', short: true, accepted: '10.200' },
  // A weight may be a little above the invoice. With more whole kilos than were invoiced, only the invoiced weight is
  // taken in.
  {
    line: weight,
    typeCode: 'ean',
    total: 10.9,
    mark: 'higher',
    short: false,
    accepted: '10.900',
  },
  {
    line: weight,
    typeCode: 'ean',
    total: 11.2,
    mark: 'higher',
    short: false,
    accepted: '10.500',
  },
])('$total, read by $typeCode, of $line.invoiced $line.unit is marked as $mark', (row) => {
  const { line, typeCode, total, mark, short, accepted } = row;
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

test.each([
  { line: weight, total: 10.2, isRecounted: false },
  { line: weight, total: 9.9, isRecounted: true },
  { line: pack, total: 23, isRecounted: true },
])('$total of $line.invoiced $line.unit need a recount: $isRecounted', (row) => {
  const count = { ...aLine(row.line), entry: { typeCode: 'ean' }, total: row.total } as const;
  const record = recordCount({ ...count, pass: 'first' }, '') as CountedItem;
  expect(needsRecount(record)).toBe(row.isRecounted);
});

test('a record has the time of the count, and keeps the earlier expiry date unless a new one was chosen', () => {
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

test('a date that is chosen later is added to the earlier record; without a count there is no record', () => {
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
