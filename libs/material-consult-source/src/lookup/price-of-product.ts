import type { IDizezuvuPrice, IProduct } from '@mobile/ondra-br-common-components';
import { numberOf } from '../product/number-of';

/** Stands in for the tills' record where they weren't asked or don't know the product. */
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
