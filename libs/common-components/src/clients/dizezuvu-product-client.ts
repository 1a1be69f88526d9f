import { defineClient, type IHttpResult, parseRows, type ReadPermit } from '@mobile/platform';
import secrets from '@mobile/secrets';
import type { HandleFetchError, IDizezuvuPrice } from './records';
import { type ILookupFailure, reportLookupFailure } from './report-lookup-failure';

const service = defineClient({
  baseUrl: secrets.REACT_APP_DIZEZUVU_PRODUCT_API_ENDPOINT,
  auth: 'bearer',
  via: 'shared',
});

/** All other members become texts. */
const prices = parseRows<IDizezuvuPrice>({
  valorOferta: 'number',
  valorOriginal: 'number',
  promoAtivo: 'number',
});

const UNAVAILABLE: ILookupFailure = {
  title: 'Sistema indisponível',
  description: 'Houve um erro ao consultar o produto em dizezuvu. Tente novamente mais tarde.',
};
const NOT_FOUND: ILookupFailure = {
  title: 'Produto não encontrado',
  description: 'Produto não encontrado no dizezuvu',
};

/** `store` is the store's number (`NumeroLoja`), not its id. */
function getProductByEan(
  this: ReadPermit,
  ean: string,
  store?: string | number,
): Promise<IHttpResult<IDizezuvuPrice[]>> {
  return service.postQuery(this, '/consult/item', {
    body: { codigoLoja: Number.parseInt(String(store), 10), listaEans: [ean] },
    parse: prices,
  });
}

/**
 * What the tills of a store charge. When there is no price, `handleError` is told why or, without one, the user. With
 * `showError` off, nobody is.
 */
async function fetch(
  this: ReadPermit,
  ean: string,
  store?: string | number,
  handleError?: HandleFetchError,
  showError = true,
): Promise<IDizezuvuPrice | undefined> {
  const { status, data } = await getProductByEan.call(this, ean, store);
  const price = status < 400 ? data?.[0] : undefined;
  if (price?.produtoCodigo) return price; // an unknown product has no code
  const failure = status < 400 ? NOT_FOUND : UNAVAILABLE;
  if (showError) reportLookupFailure({ type: 'ean', value: ean }, failure, handleError);
  return undefined;
}

export default { fetch, getProductByEan };
