import { posPrice } from '@mobile/feature-kit';
import type { IDizezuvuPrice, IMobilePrinters, IProduct } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { parseOrZero } from '../product/parse-or-zero';

/** The label models, by what follows the first hyphen of their names: "02-A PARTIR DE|75X30". */
enum TiposDeEtiquetas {
  /** A lower price from some quantity on. */
  APD = 'A PARTIR DE|75X30',
  /** The old price and the new one. */
  DP = 'PREÇO DE|POR',
  /** One price. */
  PN = 'PREÇO NORMAL',
}

/** As the ERP sends it: `ZLAY_COD` is the code, `ZLAY_DESC` the name. */
export type LabelModel = IMobilePrinters['IT_ETIQUETA_MODELO'][number];

/**
 * Whether the label should show both prices: the tills charge at least 2 percent and 9 cents less than the shelf says,
 * without rounding to cents.
 *
 * @param offerEnd an ISO date. Without a time, the offer ends as that day begins, in UTC.
 */
export function validateDP(shelfPrice: number, tillPrice: number, offerEnd?: string): boolean {
  const isOver = offerEnd ? new Date(offerEnd).getTime() < clock.now().getTime() : false;
  const reduction = Math.abs(((tillPrice - shelfPrice) / shelfPrice) * 100);
  return shelfPrice > tillPrice && !isOver && reduction >= 2 && shelfPrice - tillPrice >= 0.09;
}

function labelType(product: Partial<IProduct>, dizezuvu?: IDizezuvuPrice): TiposDeEtiquetas {
  // The ERP's price is taken for the one on the shelf.
  const price = parseOrZero(product.priceCurrent);
  if (validateDP(price, posPrice(dizezuvu), dizezuvu?.validadeOfertaFinal))
    return TiposDeEtiquetas.DP;
  const startingAt = parseOrZero(product.priceStartingAt);
  return startingAt > 0 && startingAt < price && parseOrZero(product.quantityStartingAt) > 0
    ? TiposDeEtiquetas.APD
    : TiposDeEtiquetas.PN;
}

/** The code of the label model for this product's price. Nothing if the printers don't have it. */
export function checkLabelType(
  models: LabelModel[],
  product: Partial<IProduct>,
  dizezuvu?: IDizezuvuPrice,
): string | undefined {
  const type = labelType(product, dizezuvu);
  return models.find(({ ZLAY_DESC }) => String(ZLAY_DESC).split('-')[1] === type)?.ZLAY_COD;
}
