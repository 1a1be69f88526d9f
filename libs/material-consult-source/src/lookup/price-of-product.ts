import type { IDizezuvuPrice, IProduct } from '@mobile/ondra-br-common-components';
import { numberOf } from '../product/number-of';

const standIns = new WeakSet<Partial<IDizezuvuPrice>>();

/** Whether a price isn't the tills' own, but a stand-in: the ERP's price, which was taken because the tills gave none. */
export const isStandIn = (price: Partial<IDizezuvuPrice>): boolean => standIns.has(price);

/** The ERP's price in the form of a till's, for when the tills told none. It has no offer, since none is known. */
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
