import type { IProduct, IStateTag, ITask } from '@mobile/ondra-br-common-components';
import { readDay, readNumber } from '@mobile/platform';

export const isOnPromotion = (product?: Partial<IProduct>): boolean =>
  readDay(product?.promotionEndDate) !== undefined;

/** What a product is marked with; each kind has its own idea of when stock is worth a tag. */
export const productTags = (
  product: IProduct | undefined,
  stockTags: IStateTag[] = [],
): IStateTag[] => [
  ...(product?.inactive ? [{ text: 'Inativo', state: 'info-orange' } as const] : []),
  ...stockTags,
  ...(isOnPromotion(product) ? [{ text: 'Promoção', state: 'success' } as const] : []),
];

/** Also for stock below nothing. What is missing counts as none, what can't be read as anything. */
export function soldOutTag(stock: string | number | null | undefined): IStateTag[] {
  const isSoldOut = (readNumber(stock ?? 0) ?? 1) <= 0;
  return isSoldOut ? [{ text: 'Sem estoque', state: 'error' }] : [];
}

/** Half a unit can't be sold. What is missing or can't be read says nothing. */
export function withoutWholeUnitTag(stock: string | undefined): IStateTag[] {
  const isSoldOut = Math.trunc(readNumber(stock) ?? 1) <= 0;
  return isSoldOut ? [{ text: 'Sem estoque', state: 'error' }] : [];
}

/**
 * Why a product is not on its shelf, by what the store should have of it: as it is now, or as the alert knows it where the
 * product could not be loaded. Stock below nothing may hide some.
 */
export function restockReason(
  { stock }: Pick<ITask, 'stock'>,
  product?: Partial<IProduct>,
): string {
  const isSoldOut = product ? !readNumber(product.stockInventory) : readNumber(stock) === 0;
  return isSoldOut ? 'Sem estoque' : 'Repor gôndola';
}
