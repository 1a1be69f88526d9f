import type { IDizezuvuPrice, IProduct } from '@mobile/ondra-br-common-components';
import { parseOrZero } from '../product/parse-or-zero';

/** The ERP's prices in place of unknown till prices. No offer is active, so the regular one counts. */
export function fallbackTillPrice(product?: Partial<IProduct>): IDizezuvuPrice {
  return {
    codigoBarras: String(product?.ean ?? ''),
    produtoCodigo: String(product?.sku ?? ''),
    produtoDescricaoCurta: product?.shortName ?? '',
    produtoDescricaoLonga: product?.longName ?? '',
    secaoDescricao: product?.sectionValue ?? '',
    valorOferta: parseOrZero(product?.priceCurrent),
    valorOriginal: parseOrZero(product?.priceRegular),
    promoAtivo: 0,
    validadeOfertaInicial: '',
    validadeOfertaFinal: '',
  };
}
