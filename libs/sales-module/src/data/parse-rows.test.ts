import { expect, test } from 'vitest';
import { lastUpdateTexts } from '../dates/last-update';
import { compareYears } from '../figures/compare';
import { formatterSales } from '../figures/format-sales';
import { FilterParam } from '../figures/measures';
import { cardTitleOf } from '../screen/row-labels';
import { parseRows } from './parse-rows';

test('odd rows show what can be read of them, without harm to the others', () => {
  const { Margem } = FilterParam;
  const odd = {
    info: { _name: 12, _storeIdName: 31, _lastUpdate: 5, _tags: 'x' },
    indicators: { today: { net: 'muito', margin: '12.5' }, past: null },
    invoiceTypes: [null, { invoice_type: null, net: null }],
  };
  const { rows } = parseRows([null, { info: { _id: 1 } }, 'x', {}, odd]);
  expect(rows.map(({ info }) => info._id)).toEqual([1, undefined, undefined]);
  for (const sale of formatterSales({ sales: rows, filterSeeBy: Margem, filterOrderBy: 3 })) {
    expect(compareYears(sale, Margem).percentage).toBe('-');
    expect(cardTitleOf('store', sale.info)).toMatch(/^(31 - 12)?$/);
    expect(lastUpdateTexts(sale.info._lastUpdate).lastUpdate).toBe('');
  }
});

test('ids that came as texts are numbers afterwards, but a SKU stays a text', () => {
  const info = { _id: '31', _flagId: 3, _sectorId: '68', _tags: ['1', 2], _sku: '0012' };
  const { rows } = parseRows([{ info }]);
  expect(rows[0]?.info).toEqual({
    _id: 31,
    _flagId: 3,
    _sectorId: 68,
    _tags: [1, 2],
    _sku: '0012',
  });
});

test('a record as an answer means no rows, and a text a failure', () => {
  expect(parseRows({})).toEqual({ success: true, rows: [] });
  expect(parseRows('<html>')).toEqual({ success: false, rows: [] });
});
