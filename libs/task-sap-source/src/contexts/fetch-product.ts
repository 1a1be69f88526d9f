import type { ReadFrom } from '@mobile/feature-kit';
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

/** The price at the tills ("dizezuvu") is there only if they can be asked. */
interface FoundProduct {
  product?: IProduct;
  dizezuvu?: IDizezuvuPrice;
}

/** `handleError` is told when the product or its price at the tills can't be found. */
export async function fetchProduct(
  readFrom: ReadFrom,
  code: IProductCode,
  store: IStore,
  handleError: HandleFetchError,
): Promise<FoundProduct> {
  // The usage figures count this as a consult of the price.
  void GoogleAnalytics.setLogEvent('CONS_PRECO', 'CLICK', store.id ?? '');
  const { id, erp, material_consult, NumeroLoja } = store;
  const product = await readFrom(MaterialClient).fetch({
    store: id,
    value: code,
    erp,
    material_consult,
    // `dizezuvu`: the tills are asked below. `ecommerce` is false in all calls of this app.
    params: { ecommerce: false, dizezuvu: false, handleError },
  });
  // Tills are asked by EAN and store number, and only in stores that run SAP.
  if (!product?.ean || !NumeroLoja || erp !== 'sap') return { product };
  const tills = readFrom(DizezuvuProductClient);
  return { product, dizezuvu: await tills.fetch(String(product.ean), NumeroLoja, handleError) };
}
