import { beforeEach, expect, test, vi } from 'vitest';
import { to } from '../../../platform/testing/to';
import { playServices } from '../../testing/play-services';
import DizezuvuProductClient from './dizezuvu-product-client';
import MaterialClient from './material-client';

const showError = vi.hoisted(() => vi.fn());
vi.mock('@team_tovi/kelpa', () => ({ Api: { snackbar: { error: showError } } }));

beforeEach(() => showError.mockClear());

const byEan = { type: 'ean', value: '789' } as const;
const shown = () => showError.mock.calls.map(([notice]) => notice.text);

test('a product is asked for by a single code, and the query’s own values replace the usual ones', async () => {
  const calls = playServices(() => ({ body: { sku: 7 } }));
  const found = await to(MaterialClient).fetch({
    store: 'B031',
    value: byEan,
    erp: 'sap',
    params: { minimumStock: true, deposito: '0002', handleError: () => {} },
  });
  expect(found).toEqual({ sku: 7 });
  expect(calls[0]?.body).toEqual({
    store: 'B031',
    ean: '789',
    sku: '',
    managementData: true,
    werehouse: '0002',
    minimumStock: true,
    erp: 'sap',
  });
});

type LookUp = (store: string, handleError?: (error: unknown) => void) => Promise<unknown>;

const product: LookUp = (store, handleError) =>
  to(MaterialClient).fetch({ store, value: byEan, params: { handleError } });
const price: LookUp = (store, handleError) =>
  to(DizezuvuProductClient).fetch('789', store, handleError);

const FAILURES: [
  lookUp: LookUp,
  store: string,
  answer: object,
  title: string,
  description: string,
  alone?: string,
][] = [
  [
    product,
    '',
    {},
    'Loja não selecionada',
    'É necessário informar a loja para encontrar o produto',
    'A loja precisa ser selecionada!',
  ],
  [
    product,
    'B031',
    { status: 504 },
    'Sistema indisponível',
    'Houve um erro ao consultar o produto. Tente novamente mais tarde.',
    'Houve um problema ao consultar na origem. Tempo limite atingido, tente novamente mais tarde.',
  ],
  [
    product,
    'B031',
    { status: 404 },
    'Ocorreu um erro',
    'Houve um erro ao consultar o produto. Tente novamente.',
  ],
  [
    product,
    'B031',
    { body: '' },
    'Produto não encontrado',
    'Não foi possível encontrar um produto com o código informado. Verifique e pesquise novamente.',
  ],
  [
    product,
    'B031',
    { body: {} },
    'Produto não encontrado',
    'Não foi possível encontrar um produto com o código informado. Verifique e pesquise novamente.',
  ],
  [
    price,
    '31',
    { status: 504 },
    'Sistema indisponível',
    'Houve um erro ao consultar o produto em dizezuvu. Tente novamente mais tarde.',
  ],
  [
    price,
    '31',
    { body: [{ produtoCodigo: '' }, { produtoCodigo: '7' }] },
    'Produto não encontrado',
    'Produto não encontrado no dizezuvu',
  ],
  [price, '31', { body: [] }, 'Produto não encontrado', 'Produto não encontrado no dizezuvu'],
];

test.each(FAILURES)(
  '%o in store "%s" answered with %j: %s',
  async (lookUp, store, answer, title, description, alone = description) => {
    const calls = playServices(() => answer);
    expect(await lookUp(store)).toBeUndefined();
    expect(showError.mock.calls).toEqual([[{ text: alone, closable: true, duration: 5 }]]);
    expect(calls).toHaveLength(store ? 1 : 0);

    const raise = (error: unknown) => {
      throw error;
    };
    await expect(lookUp(store, raise)).rejects.toEqual({ ...byEan, title, description });
    expect(showError).toHaveBeenCalledTimes(1);
  },
);

test('a silent look-up of the till price shows no notice when it fails', async () => {
  playServices(() => ({ status: 500 }));
  expect(await to(DizezuvuProductClient).fetch('789', '31', undefined, false)).toBeUndefined();
  expect(shown()).toEqual([]);
});

test.each([
  [{ status: 201, body: { sku: 7 } }, undefined, []],
  [{ body: '' }, undefined, []],
  [{ status: 500 }, undefined, []],
])('only 200 with a body brings data, not %j', async (answer, found, near) => {
  playServices(() => answer);
  expect((await to(MaterialClient).getProduct({})).data).toEqual(found);
  expect((await to(MaterialClient).stockNeighborhood('B031', '7')).data).toEqual(near);
});
