import { beforeEach, expect, test, vi } from 'vitest';
import { withPermit } from '../../../platform/testing/with-permit';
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
  const found = await withPermit(MaterialClient).fetch({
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
  withPermit(MaterialClient).fetch({ store, value: byEan, params: { handleError } });
const price: LookUp = (store, handleError) =>
  withPermit(DizezuvuProductClient).fetch('789', store, handleError);

interface Failure {
  what: string;
  lookUp: LookUp;
  store: string;
  answer: object;
  /** What the caller's `handleError` gets. */
  title: string;
  description: string;
  /** What the user reads when there is no `handleError`. Without it that is the description. */
  inSnackbar?: string;
}

const FAILURES: Failure[] = [
  {
    what: 'no store is chosen',
    lookUp: product,
    store: '',
    answer: {},
    title: 'Loja não selecionada',
    description: 'É necessário informar a loja para encontrar o produto',
    inSnackbar: 'A loja precisa ser selecionada!',
  },
  {
    what: 'the product service doesn’t answer',
    lookUp: product,
    store: 'B031',
    answer: { status: 504 },
    title: 'Sistema indisponível',
    description: 'Houve um erro ao consultar o produto. Tente novamente mais tarde.',
    inSnackbar:
      'Houve um problema ao consultar na origem. Tempo limite atingido, tente novamente mais tarde.',
  },
  {
    what: 'the product service refuses the request',
    lookUp: product,
    store: 'B031',
    answer: { status: 404 },
    title: 'Ocorreu um erro',
    description: 'Houve um erro ao consultar o produto. Tente novamente.',
  },
  {
    what: 'the product service answers with nothing',
    lookUp: product,
    store: 'B031',
    answer: { body: '' },
    title: 'Produto não encontrado',
    description:
      'Não foi possível encontrar um produto com o código informado. Verifique e pesquise novamente.',
  },
  {
    what: 'the product service answers with an empty record',
    lookUp: product,
    store: 'B031',
    answer: { body: {} },
    title: 'Produto não encontrado',
    description:
      'Não foi possível encontrar um produto com o código informado. Verifique e pesquise novamente.',
  },
  {
    what: 'the tills’ service doesn’t answer',
    lookUp: price,
    store: '31',
    answer: { status: 504 },
    title: 'Sistema indisponível',
    description: 'Houve um erro ao consultar o produto em dizezuvu. Tente novamente mais tarde.',
  },
  {
    what: 'the tills’ first price names no product',
    lookUp: price,
    store: '31',
    answer: { body: [{ produtoCodigo: '' }, { produtoCodigo: '7' }] },
    title: 'Produto não encontrado',
    description: 'Produto não encontrado no dizezuvu',
  },
  {
    what: 'the tills have no price',
    lookUp: price,
    store: '31',
    answer: { body: [] },
    title: 'Produto não encontrado',
    description: 'Produto não encontrado no dizezuvu',
  },
];

test.each(FAILURES)('a lookup says why it failed when $what', async (failure) => {
  const { lookUp, store, answer, title, description, inSnackbar = description } = failure;
  const calls = playServices(() => answer);
  expect(await lookUp(store)).toBeUndefined();
  expect(showError.mock.calls).toEqual([[{ text: inSnackbar, closable: true, duration: 5 }]]);
  expect(calls).toHaveLength(store ? 1 : 0);

  const raise = (error: unknown) => {
    throw error;
  };
  await expect(lookUp(store, raise)).rejects.toEqual({ ...byEan, title, description });
  expect(showError).toHaveBeenCalledTimes(1);
});

test('a silent look-up of the till price shows no notice when it fails', async () => {
  playServices(() => ({ status: 500 }));
  const tellsUser = false;
  const found = await withPermit(DizezuvuProductClient).fetch('789', '31', undefined, tellsUser);
  expect(found).toBeUndefined();
  expect(shown()).toEqual([]);
});

test.each([{ status: 201, body: { sku: 7 } }, { body: '' }, { status: 500 }])(
  'the answer %j gives neither a product nor the stock of stores nearby',
  async (answer) => {
    playServices(() => answer);
    expect((await withPermit(MaterialClient).getProduct({})).data).toBeUndefined();
    expect((await withPermit(MaterialClient).stockNeighborhood('B031', '7')).data).toEqual([]);
  },
);
