import {
  defineClient,
  type IHttpResult,
  NO_ANSWER,
  parseMembers,
  parseRows,
  type ReadPermit,
} from '@mobile/platform';
import secrets from '@mobile/secrets';
import { addLeftZeroes } from '../utils/add-left-zeroes';
import { DEFAULT_STOCK_LOCATION } from '../utils/erp-codes';
import type { INearbyStock, IProduct, IProductQuery, IProductRequest } from './records';
import { type ILookupFailure, reportLookupFailure } from './report-lookup-failure';

const service = defineClient({
  baseUrl: secrets.REACT_APP_MATERIAL_ENDPOINT,
  auth: 'bearer',
  via: 'shared',
});

/** All other members become texts. */
const parseProduct = parseMembers<IProduct>({
  sku: 'asSent',
  ean: 'asSent',
  skuDizezuvu: 'asSent',
  inactive: 'asSent',
  weightVariable: 'asSent',
  stockDaysCurrent: 'asSent',
  invoiceEntryTime: 'time',
});

const NO_STORE: ILookupFailure = {
  title: 'Loja não selecionada',
  description: 'É necessário informar a loja para encontrar o produto',
  inSnackbar: 'A loja precisa ser selecionada!',
};
const TIMED_OUT: ILookupFailure = {
  title: 'Sistema indisponível',
  description: 'Houve um erro ao consultar o produto. Tente novamente mais tarde.',
  inSnackbar:
    'Houve um problema ao consultar na origem. Tempo limite atingido, tente novamente mais tarde.',
};
const FAILED: ILookupFailure = {
  title: 'Ocorreu um erro',
  description: 'Houve um erro ao consultar o produto. Tente novamente.',
};
const NOT_FOUND: ILookupFailure = {
  title: 'Produto não encontrado',
  description:
    'Não foi possível encontrar um produto com o código informado. Verifique e pesquise novamente.',
};

function failureOf(status: number): ILookupFailure {
  if (status === NO_ANSWER) return TIMED_OUT;
  return status >= 400 ? FAILED : NOT_FOUND;
}

/** There is `data` only after status 200 with a product. */
async function getProduct(
  this: ReadPermit,
  request: IProductRequest,
): Promise<IHttpResult<IProduct | undefined>> {
  const result = await service.postQuery(this, '/v1/find/one', {
    body: {
      store: request.store,
      ean: request.ean || '',
      sku: request.sku || '',
      managementData: true, // what it adds, only the service knows
      ecommerce: request.ecommerce,
      dizezuvu: request.dizezuvu, // the tills' price, too
      brigade: request.brigada,
      werehouse: request.deposito ?? DEFAULT_STOCK_LOCATION,
      manyUnit: request.manyUnit, // never set by this app
      minimumStock: request.minimumStock,
      unit: request.unit,
      description: request.description,
      erp: request.erp,
      material_consult: request.material_consult,
    },
    parse: parseProduct,
  });
  // The answer for an unknown code may be an empty record.
  const isFound = result.status === 200 && Object.keys(result.data ?? {}).length > 0;
  return { ...result, data: isFound ? result.data : undefined };
}

/** Gives the product, or tells the user why there is none: by the query's `handleError`, else by a snackbar. */
async function fetch(this: ReadPermit, query: IProductQuery): Promise<IProduct | undefined> {
  const { store, value: code, erp, material_consult, params = {} } = query;
  const { handleError, ...more } = params;
  if (!store) return void reportLookupFailure(code, NO_STORE, handleError);
  const { status, data: product } = await getProduct.call(this, {
    store,
    [code.type]: code.value,
    material_consult,
    erp,
    ...more,
  });
  if (!product) reportLookupFailure(code, failureOf(status), handleError);
  return product;
}

/** An empty list when the stores can't be asked. */
async function stockNeighborhood(
  this: ReadPermit,
  store: string,
  sku: string,
  erp?: string,
  material_consult?: string,
): Promise<IHttpResult<INearbyStock[]>> {
  const result = await service.postQuery(this, '/v1/find/stockNeighborhood', {
    body: { store, sku, erp, material_consult },
    parse: parseRows<INearbyStock>({}),
  });
  return { ...result, data: (result.status === 200 && result.data) || [] };
}

/** The products of the stores, with their prices and stock. `addZeros` is for modules that are built elsewhere. */
export default { getProduct, fetch, stockNeighborhood, addZeros: addLeftZeroes };
