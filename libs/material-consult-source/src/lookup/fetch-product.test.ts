import {
  DizezuvuProductClient,
  GoogleAnalytics,
  type IDizezuvuPrice,
  type IProduct,
  type IStore,
  MaterialClient,
} from '@mobile/ondra-br-common-components';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { withPermit } from '../../../platform/testing/with-permit';
import { fetchProduct } from './fetch-product';

const STORE = { id: 'B031', erp: 'sap', material_consult: 'sap', NumeroLoja: '0031' } as IStore;
const PRODUCT = {
  sku: 1000123,
  ean: 7891000100103,
  longName: 'Pão de Forma',
  priceCurrent: '7.99',
  priceRegular: '8.99',
} as IProduct;
const TILL = { produtoCodigo: '1000123', valorOriginal: 9.49 } as IDizezuvuPrice;

const askProduct = vi.spyOn(MaterialClient, 'fetch');
const askTills = vi.spyOn(DizezuvuProductClient, 'fetch');
const logEvent = vi.spyOn(GoogleAnalytics, 'setLogEvent');

beforeEach(() => {
  vi.clearAllMocks();
  askProduct.mockResolvedValue(PRODUCT);
  askTills.mockResolvedValue(TILL);
  logEvent.mockResolvedValue();
});

const lookUp = (more = {}, Loja = STORE) =>
  fetchProduct(withPermit, { value: '0789', type: 'ean', store: { Loja }, ...more });

test.each([
  ['ean', 'ean'],
  ['sku', 'sku'],
  ['priceTag', 'sku'],
])('a code of type %s is sent once, unchanged, as type %s', async (type, sentAs) => {
  askProduct.mockResolvedValue(undefined);
  await lookUp({ type, params: { isMinimumStock: true } });
  expect(askProduct).toHaveBeenCalledTimes(1);
  expect(askProduct.mock.calls[0]?.[0]).toMatchObject({
    store: 'B031',
    value: { type: sentAs, value: '0789' },
    params: { minimumStock: true, ecommerce: false, dizezuvu: false },
  });
});

/** Asks for the tills' price as well. */
const withTillPrice = { fetchDizezuvu: true };
test.each([
  ['wanted', { store: {}, product: {}, params: withTillPrice, isAsked: true }],
  ['not wanted', { store: {}, product: {}, params: {}, isAsked: false }],
  [
    'in a store with another source',
    { store: { material_consult: 'Velk' }, product: {}, params: withTillPrice, isAsked: false },
  ],
  [
    'in a store without a number',
    { store: { NumeroLoja: undefined }, product: {}, params: withTillPrice, isAsked: false },
  ],
  [
    'for a product without EAN',
    { store: {}, product: { ean: '' }, params: withTillPrice, isAsked: false },
  ],
])(
  'whether the tills are asked for their price: %s',
  async (_, { store, product, params, isAsked }) => {
    askProduct.mockResolvedValue({ ...PRODUCT, ...product });
    const { dizezuvu } = await lookUp({ params }, { ...STORE, ...store });
    expect(askTills).toHaveBeenCalledTimes(isAsked ? 1 : 0);
    expect(dizezuvu.valorOriginal).toBe(isAsked ? 9.49 : 8.99);
  },
);

test('without a price from the tills, the ERP’s regular price stands in for it', async () => {
  askTills.mockResolvedValue(undefined);
  expect((await lookUp({ params: withTillPrice })).dizezuvu).toMatchObject({
    codigoBarras: '7891000100103',
    produtoDescricaoCurta: '',
    valorOferta: 7.99,
    valorOriginal: 8.99,
    promoAtivo: 0,
  });
  expect(askTills).toHaveBeenCalledWith('7891000100103', '0031', undefined, false);
});

test.each([
  [undefined, 5],
  [10, 10],
])(
  'with a time-out of %s seconds, tills that do not answer are waited for %d seconds',
  async (tillTimeoutSeconds, seconds) => {
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    askTills.mockReturnValue(new Promise(() => {}));
    const answered = vi.fn();
    void lookUp({ params: { ...withTillPrice, tillTimeoutSeconds } }).then(answered);
    await vi.advanceTimersByTimeAsync(seconds * 1000 - 1);
    expect(answered).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(1);
    expect(answered).toHaveBeenCalled();
  },
);

test('when no product is found, the price record has empty texts and zeros', async () => {
  askProduct.mockResolvedValue(undefined);
  const { product, dizezuvu } = await lookUp({ params: withTillPrice });
  expect(product).toBeUndefined();
  expect(dizezuvu).toMatchObject({ codigoBarras: '', valorOferta: 0, valorOriginal: 0 });
  expect(askTills).not.toHaveBeenCalled();
});

test('an error that the caller’s handler raises ends the look-up', async () => {
  askProduct.mockRejectedValue(new Error('Produto não encontrado'));
  await expect(lookUp({ params: withTillPrice })).rejects.toThrow('Produto não encontrado');
  expect(askTills).not.toHaveBeenCalled();
});

test.each([
  [{}, ['CONS_PRECO', 'CLICK', 'B031']],
  [{ isManager: true }, ['CONS_GERENCIAL', 'CLICK', 'B031']],
  [{ isManager: true, isAudit: true }, undefined],
])('with %o the usage event is %o', async (params, event) => {
  await lookUp({ params });
  expect(logEvent.mock.calls[0]).toEqual(event);
});
