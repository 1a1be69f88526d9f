import type { IDizezuvuPrice, IProduct } from '@mobile/ondra-br-common-components';
import { numberOf } from '../product/number-of';

/** Stands in for the tills' record where they aren't asked. */
export const priceOfProduct = (product?: Partial<IProduct>): IDizezuvuPrice => ({
  codigoBarras: String(product?.ean ?? ''),
  produtoCodigo: String(product?.sku ?? ''),
  produtoDescricaoCurta: product?.shortName ?? '',
  produtoDescricaoLonga: product?.longName ?? '',
  secaoDescricao: product?.sectionValue ?? '',
  valorOferta: numberOf(product?.priceCurrent),
  valorOriginal: numberOf(product?.priceRegular),
  promoAtivo: 0,
  validadeOfertaInicial: '',
  validadeOfertaFinal: '',
});

/** Stands in for it where they gave no price: they may well charge what the ERP says, and no offer of theirs is known. */
export function unknownTillPrice(product: Partial<IProduct>): IDizezuvuPrice {
  const price = priceOfProduct(product);
  return { ...price, valorOriginal: price.valorOferta };
}
