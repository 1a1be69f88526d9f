import type { IDizezuvuPrice, IProduct } from '@mobile/ondra-br-common-components';
import { numberOf } from '../product/number-of';

const standIns = new WeakSet<Partial<IDizezuvuPrice>>();

/** Whether the tills never told this price: it is the ERP's, and grows old with it. */
export const isStandIn = (price: Partial<IDizezuvuPrice>): boolean => standIns.has(price);

/** Stands in where the tills told no price: they may well charge what the ERP says, and no offer of theirs is known. */
export function unknownTillPrice(product?: Partial<IProduct>): IDizezuvuPrice {
  const price = {
    codigoBarras: String(product?.ean ?? ''),
    produtoCodigo: String(product?.sku ?? ''),
    produtoDescricaoCurta: product?.shortName ?? '',
    produtoDescricaoLonga: product?.longName ?? '',
    secaoDescricao: product?.sectionValue ?? '',
    valorOferta: numberOf(product?.priceCurrent),
    valorOriginal: numberOf(product?.priceCurrent),
    promoAtivo: 0,
    validadeOfertaInicial: '',
    validadeOfertaFinal: '',
  };
  standIns.add(price);
  return price;
}
