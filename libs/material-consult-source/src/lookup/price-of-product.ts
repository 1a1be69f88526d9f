import type { IDizezuvuPrice, IProduct } from '@mobile/ondra-br-common-components';
import { readDecimal } from './read-decimal';

/** Stands in for the tills' record where they weren't asked or don't know the product. */
export const priceOfProduct = (product?: Partial<IProduct>): IDizezuvuPrice => ({
  codigoBarras: String(product?.ean ?? ''),
  produtoCodigo: String(product?.sku ?? ''),
  produtoDescricaoCurta: product?.shortName ?? '',
  produtoDescricaoLonga: product?.longName ?? '',
  secaoDescricao: product?.sectionValue ?? '',
  valorOferta: readDecimal(product?.priceCurrent) ?? 0,
  valorOriginal: readDecimal(product?.priceRegular) ?? 0,
  promoAtivo: 0,
  validadeOfertaInicial: '',
  validadeOfertaFinal: '',
});
