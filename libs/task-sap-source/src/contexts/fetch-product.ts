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

/** What a request is about: a product and, where the tills can be asked, what they charge. */
export interface FoundProduct {
  product?: IProduct;
  dizezuvu?: IDizezuvuPrice;
}

/** Ends by `handleError` when the product or its price can't be found. */
export async function fetchProduct(
  code: IProductCode,
  store: IStore,
  handleError: HandleFetchError,
): Promise<FoundProduct> {
  const { id, erp, material_consult, NumeroLoja } = store;
  void GoogleAnalytics.setLogEvent('CONS_PRECO', 'CLICK', id ?? '');
  const product = await MaterialClient.fetch({
    store: id,
    value: code,
    erp,
    material_consult,
    params: { ecommerce: false, dizezuvu: false, handleError },
  });
  if (!product?.ean || !NumeroLoja || erp !== 'sap') return { product };
  const ean = String(product.ean);
  return { product, dizezuvu: await DizezuvuProductClient.fetch(ean, NumeroLoja, handleError) };
}
