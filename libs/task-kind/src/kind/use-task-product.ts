import {
  fetchOptional,
  findByEanThenSku,
  notifyLookupFailure,
  useFetch,
} from '@mobile/feature-kit';
import {
  DizezuvuProductClient,
  type IDizezuvuPrice,
  type IProduct,
  type IProductRequest,
  type IStore,
  type ITask,
} from '@mobile/ondra-br-common-components';

/** How a kind's screens ask for a task's product. */
export interface ProductLookup {
  /** What the product service adds to the product. */
  request?: Pick<IProductRequest, 'minimumStock' | 'brigada'>;
  /** Added only to the look-up by bar code, which comes before that by SKU. */
  byEan?: Pick<IProductRequest, 'brigada'>;
  /**
   * Which call tells the user why nothing was found: the last one, as when this is missing, or only that by SKU, with a
   * general reason for a task without one.
   */
  reasonFrom?: 'last' | 'sku';
  /** Asks the tills for their price too. */
  withPosPrice?: boolean;
}

/** The product as the store has it now, and what the tills charge for it. */
export interface FoundProduct {
  product?: IProduct;
  dizezuvu?: IDizezuvuPrice;
}

/** The part of a store that tells which service has its products. */
type ProductStore = Pick<IStore, 'id' | 'erp' | 'material_consult' | 'NumeroLoja'>;

interface TaskProductState extends FoundProduct {
  isLoading: boolean;
  /** For kinds that ask the tills. Also true while the product itself is on its way. */
  isPriceLoading: boolean;
  load(): void;
  /** For an answer that tells of the product: the page may have been open since yesterday. */
  getFreshData(): Promise<FoundProduct>;
}

/** After this, the page goes on without the tills' price. One that comes later still takes its place. */
const TILL_TIMEOUT_SECONDS = 5;
/**
 * After this, the page goes on without the product. If the service is silent, the calls by bar code and by SKU take a
 * minute each, and users may be waiting to send their answer.
 */
const PRODUCT_TIMEOUT_SECONDS = 75;

/** Nobody is told of a missing price: most tasks can be done without it. */
const SHOWS_ERROR = false;

/** The product of the open task, and of no other, as the store has it now. */
export function useTaskProduct(
  task: ITask | undefined,
  store: ProductStore | undefined,
  lookup: ProductLookup,
): TaskProductState {
  // A newer copy of the task is about the same product.
  const { hash, ean = '', sku = '' } = task ?? {};
  const { id, erp, material_consult, NumeroLoja: storeNumber } = store ?? {};
  const found = useFetch({
    queryKey: ['task product', hash, ean, sku, id, erp, material_consult, lookup],
    enabled: Boolean(hash && store),
    timeoutSeconds: PRODUCT_TIMEOUT_SECONDS,
    async queryFn({ readFrom, signal, isBackground }): Promise<IProduct> {
      const request = { ...lookup.request, store: id, erp, material_consult };
      const { product, status } = await findByEanThenSku(
        (client) => readFrom(client, signal),
        { ean, sku },
        request,
        lookup,
      );
      if (product) return product;
      if (!isBackground && !signal.aborted) notifyLookupFailure(status);
      throw new Error(`The product of the task ${hash} can not be had`);
    },
  });

  const code = found.data?.ean;
  const price = useFetch({
    queryKey: ['till price', hash, code, storeNumber],
    // Tills know only products with a bar code.
    enabled: Boolean(code && lookup.withPosPrice),
    timeoutSeconds: TILL_TIMEOUT_SECONDS,
    queryFn: async ({ readFrom, signal }) =>
      readFrom(DizezuvuProductClient, signal).fetch(
        String(code),
        storeNumber,
        undefined, // no scanner is open that could show the error
        SHOWS_ERROR,
      ),
  });

  const { getFreshData: getFreshProduct } = found;
  const { getFreshData: getFreshPrice } = price;
  return {
    product: found.data,
    dizezuvu: price.data,
    isLoading: found.isLoading,
    isPriceLoading: lookup.withPosPrice === true && (found.isLoading || price.isLoading),
    load: found.refetch,
    async getFreshData() {
      const [product, dizezuvu] = await Promise.all([
        fetchOptional(getFreshProduct()),
        fetchOptional(getFreshPrice()),
      ]);
      return { product: product ?? found.data, dizezuvu: dizezuvu ?? price.data };
    },
  };
}
