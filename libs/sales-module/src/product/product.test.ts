import { describe, expect, test, vi } from 'vitest';
import type { SalesEnv } from '../settings';
import { detailRows, hasFigures } from './detail-rows';
import { createMaterialClient } from './material-client';
import { productAddress, unitOf } from './product-address';

const notify = vi.hoisted(() => vi.fn());
vi.mock('@mobile/feature-kit', () => ({ notify }));

test.each([
  [{ _sku: '1', _ean: '789', _unit: 'UN' }, 'B031', 'detail/B031/un/1/789'],
  [{ _sku: '1' }, undefined, 'detail/nostore/-/1'],
  [{ _sku: 'A/1', _unit: 'CX 12' }, 'B031', 'detail/B031/cx%2012/A%2F1'],
])('the address of the product %j', (info, store, address) => {
  expect(productAddress(info, store)).toBe(address);
  expect(unitOf('-')).toBeUndefined();
});

test('a figure that is 0 or missing has no row', () => {
  const rows = (indicators: object, product = {}) =>
    detailRows(indicators, product, 'cx12').map(({ key, value }) => `${key} ${value}`);
  expect(rows({ qtdy_items: 0, gross: 10, margin: 0.004 })).toEqual([
    expect.stringMatching(/^VOLUME_SALE R\$\s10,00$/),
  ]);
  expect(rows({ qtdy_items: 1234, margin: -3.5 }, { marginRegular: '20.1' })).toEqual([
    'QUANTITY_SOLD 1.234 CX12',
    'MARGIN -3.50%',
    'REGULAR_MARGIN 20.10%',
  ]);
  expect([hasFigures({ clients: 3 }), hasFigures({ gross: 0 }, { pricePmz: '0.00' })]).toEqual([
    true,
    false,
  ]);
});

describe('a lookup without a product', () => {
  test.each([
    [504, 'Houve um problema ao consultar na origem.'],
    [404, 'Houve um erro ao consultar o produto.'],
    [200, 'Não foi possível encontrar um produto'],
    [undefined, 'Não foi possível encontrar um produto'],
  ])('and status %s says why', async (status, text) => {
    const answer = status && { status, headers: {}, data: status === 200 ? '' : {} };
    const { fetch } = createMaterialClient(async () => answer || undefined);
    const value = { type: 'sku', value: '1' } as const;
    const query = { store: 'B031', envs: {} as SalesEnv, value, params: {} };
    expect(await fetch(query)).toBeUndefined();
    expect(notify).toHaveBeenLastCalledWith(
      'error',
      expect.stringContaining(text),
      expect.anything(),
    );
  });
});
