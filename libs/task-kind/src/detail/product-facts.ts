import type { IProduct, IStateTag, ITask } from '@mobile/ondra-br-common-components';
import { parseDay, parseNumber } from '@mobile/platform';

/** A product on promotion has a date on which the promotion ends. */
export const isOnPromotion = (product?: Partial<IProduct>): boolean =>
  parseDay(product?.promotionEndDate) !== undefined;

/** Tags about the stock come from the kind of task, as each has its own rule for them. */
export const productTags = (
  product: IProduct | undefined,
  stockTags: IStateTag[] = [],
): IStateTag[] => [
  ...(product?.inactive ? [{ text: 'Inativo', state: 'info-orange' } as const] : []),
  ...stockTags,
  ...(isOnPromotion(product) ? [{ text: 'Promoção', state: 'success' } as const] : []),
];

/** Missing stock counts as none, and so does a stock below 0. A text that can't be read gets no tag. */
export function soldOutTag(stock: string | number | null | undefined): IStateTag[] {
  const amount = parseNumber(stock ?? 0);
  const isSoldOut = amount !== undefined && amount <= 0;
  return isSoldOut ? [{ text: 'Sem estoque', state: 'error' }] : [];
}

/** For less than one whole unit: half a unit can't be sold. Here, missing stock gets no tag. */
export function belowOneUnitTag(stock: string | undefined): IStateTag[] {
  const amount = parseNumber(stock);
  const isSoldOut = amount !== undefined && Math.trunc(amount) <= 0;
  return isSoldOut ? [{ text: 'Sem estoque', state: 'error' }] : [];
}

/**
 * Why a product is not on its shelf, by its recorded stock, or by the alert's own figure if the product could not be
 * loaded. A stock below 0 is a wrong record: there may be some to restock. A product without a figure counts as sold
 * out, an alert without one doesn't.
 */
export function restockReason(
  { stock }: Pick<ITask, 'stock'>,
  product?: Partial<IProduct>,
): string {
  const isSoldOut = product ? !parseNumber(product.stockInventory) : parseNumber(stock) === 0;
  return isSoldOut ? 'Sem estoque' : 'Repor gôndola';
}
