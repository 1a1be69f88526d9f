import { fetchOptional, markFetched, type ReadFrom } from '@mobile/feature-kit';
import {
  DizezuvuProductClient,
  GoogleAnalytics,
  type HandleFetchError,
  type IDizezuvuPrice,
  type IProduct,
  type ISelectedStore,
  MaterialClient,
} from '@mobile/ondra-br-common-components';
import { fallbackTillPrice } from './fallback-till-price';

export interface IProductLookup {
  /** As scanned or typed. */
  value: string;
  /** Any type but "ean" is looked up as a SKU. */
  type: string;
  store?: ISelectedStore | null;
  params?: {
    /** Not a consult of its own: leaves no usage event. */
    isAudit?: boolean;
    /** Counts as a management consult. */
    isManager?: boolean;
    /** Brings the minimum stock's figures along. */
    isMinimumStock?: boolean;
    /** Asks the tills what they charge, where the store's source allows it. */
    fetchDizezuvu?: boolean;
    /** How many seconds to wait for the tills. A caller that writes the price down waits longer than usual. */
    tillTimeoutSeconds?: number;
  };
  /** Gets the failure in place of a snackbar; may raise, which ends the look-up. */
  handleError?: HandleFetchError;
}

export interface IProductFound {
  /** Absent after a failure, of which the user was told. */
  product?: IProduct;
  /** What the tills charge. */
  dizezuvu: IDizezuvuPrice;
  /** The answer of tills that took too long. It may still come. */
  pendingTillPrice?: Promise<IDizezuvuPrice | undefined>;
}

/**
 * Looks a product up in the chosen store, then what the store's tills charge for it. Tills can be slow: after some
 * seconds the product comes without them, and their price may follow in `pendingTillPrice`.
 */
export async function fetchProduct(
  readFrom: ReadFrom,
  lookup: IProductLookup,
): Promise<IProductFound> {
  const { value, type, store, params = {}, handleError } = lookup;
  const { id, erp, material_consult, NumeroLoja } = store?.Loja ?? {};
  if (!params.isAudit) {
    const event = params.isManager ? 'CONS_GERENCIAL' : 'CONS_PRECO';
    void GoogleAnalytics.setLogEvent(event, 'CLICK', id ?? '');
  }
  const product = await readFrom(MaterialClient).fetch({
    store: id,
    value: { type: type === 'ean' ? 'ean' : 'sku', value },
    erp,
    material_consult,
    params: {
      ecommerce: false, // as in all calls of this app
      // The tills are asked below.
      dizezuvu: false,
      minimumStock: params.isMinimumStock,
      handleError,
    },
  });
  // For `getFreshProduct`, which looks old products up again.
  if (product) markFetched(product);
  // Wholesale stores have another source for products, and tills that can't be asked.
  const canAskTills = params.fetchDizezuvu && material_consult === 'sap' && NumeroLoja;
  if (!canAskTills || !product?.ean) return { product, dizezuvu: fallbackTillPrice(product) };

  const ean = String(product.ean);
  // No handler (`undefined`) and no notice (`false`) if the tills fail: the ERP's price replaces theirs.
  let areTillsLoading = true;
  const pendingTillPrice = readFrom(DizezuvuProductClient)
    .fetch(ean, NumeroLoja, undefined, false)
    .finally(() => {
      areTillsLoading = false;
    });
  const price = await fetchOptional(pendingTillPrice, {
    timeoutSeconds: params.tillTimeoutSeconds,
  });
  return {
    product,
    dizezuvu: price ?? fallbackTillPrice(product),
    pendingTillPrice: areTillsLoading ? pendingTillPrice : undefined,
  };
}
