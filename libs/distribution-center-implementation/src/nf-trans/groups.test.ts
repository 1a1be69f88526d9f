import { expect, test } from 'vitest';
import { groupInvoices, isInTab, statusColor } from './groups';
import { DEFAULT_FILTERS, type INfTrans, passesFilter } from './use-nf-trans';

const invoice = (changes: Partial<INfTrans>) =>
  ({ nf_created_at: '02/03/2026', nf_value: '1', nf_status: '', ...changes }) as INfTrans;

test('invoices are added up by store; whole numbers come first, and a value that can not be read counts as 0', () => {
  const rows = [
    ['20', '10.50'],
    ['ABC', '20'],
    ['3', '0.25'],
    ['07', '1'],
    ['ABC', 'n/d'],
  ].map(([store_destin, nf_value]) => invoice({ store_destin, nf_value }));
  expect(groupInvoices(rows, 'Loja')).toEqual([
    { key: '3', count: 1, value: 0.25 },
    { key: '20', count: 1, value: 10.5 },
    { key: 'ABC', count: 2, value: 20 },
    // With its leading zero it counts as a text, and texts stay in the order of the rows.
    { key: '07', count: 1, value: 1 },
  ]);
});

test.each([
  ['', 'Aguardando', 'yellow'],
  ['1', 'Autorizado', 'green'],
  ['2', 'Recusado', 'red'],
  ['3', 'Rejeitado', 'gray'],
  ['9', 'none', 'gray'],
])('status %j stands under %s in %s', (nf_status, tab, color) => {
  const row = invoice({ nf_status });
  const tabs = ['Aguardando', 'Autorizado', 'Recusado', 'Rejeitado'];
  expect(tabs.filter((it) => isInTab(row, it))).toEqual(tab === 'none' ? [] : [tab]);
  expect(isInTab(row, 'Todas')).toBe(true);
  expect(statusColor(row)).toBe(color);
});

const day = (date: number) => new Date(2026, 2, date);
test.each([
  // The period counts before the region, and the region before the store.
  [{ date: [day(1), day(2)] }, true],
  [{ date: [day(2), day(5)] }, true],
  [{ date: [day(3), day(5)] }, false],
  [{ date: [day(1), day(1)] }, false],
  [{ date: [day(2), day(2)], region: 'Sul' }, true],
  [{ region: 'Sul' }, false],
  [{ region: 'Norte', store: 'Outra' }, true],
  [{ store: 'Outra' }, false],
])(
  'of the filters %j only the first counts, and an invoice of 2 March from Norte passes it: %s',
  (filters, passes) => {
    const row = invoice({ region_store_destin: 'Norte', store_destin: 'Loja' });
    expect(passesFilter(row, { ...DEFAULT_FILTERS, ...filters })).toBe(passes);
  },
);

test('an invoice without a day is in no period', () => {
  const filters = { ...DEFAULT_FILTERS, date: [day(1), day(31)] };
  expect(passesFilter(invoice({ nf_created_at: 'ontem' }), filters)).toBe(false);
});
