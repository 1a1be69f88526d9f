import { type From, noteReading, TooLate, within } from '@mobile/feature-kit';
import {
  DizezuvuProductClient,
  GoogleAnalytics,
  type HandleFetchError,
  type IDizezuvuPrice,
  type IProduct,
  type IProductCode,
  type IStore,
  MaterialClient,
} from '@mobile/ondra-br-common-components';

/** The product of a request, with its price at the tills ("dizezuvu") if they can be asked. */
export interface FoundProduct {
  product?: IProduct;
  dizezuvu?: IDizezuvuPrice;
}

/** How long the tills have for their answer. */
const TILL_SECONDS = 5;
const SILENT_TILLS = {
  title: 'Sistema indisponível',
  description: 'Houve um erro ao consultar o produto em dizezuvu. Tente novamente mais tarde.',
};

/** Looks up a scanned product. `handleError` is told when the product or its price at the tills can't be found. */
export async function fetchProduct(
  from: From,
  code: IProductCode,
  store: IStore,
  handleError: HandleFetchError,
): Promise<FoundProduct> {
  void GoogleAnalytics.setLogEvent('CONS_PRECO', 'CLICK', store.id ?? '');
  const { id, erp, material_consult, NumeroLoja } = store;
  const product = await from(MaterialClient).fetch({
    store: id,
    value: code,
    erp,
    material_consult,
    params: { ecommerce: false, dizezuvu: false, handleError },
  });
  if (product) noteReading(product);
  // Tills are asked by EAN and store number, and only in stores that run SAP.
  if (!product?.ean || !NumeroLoja || erp !== 'sap') return { product };
  const ean = String(product.ean);
  const tills = from(DizezuvuProductClient).fetch(ean, NumeroLoja, handleError);
  const dizezuvu = await within(TILL_SECONDS, tills).catch((error) => {
    if (!(error instanceof TooLate)) throw error;
    handleError({ type: 'ean', value: ean, ...SILENT_TILLS });
    return undefined;
  });
  return { product, dizezuvu };
}
