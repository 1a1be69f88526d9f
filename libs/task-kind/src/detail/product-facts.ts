import type { IProduct, IStateTag } from '@mobile/ondra-br-common-components';

/** The number that a text of the services begins with; nothing when there is none. */
export function readNumber(text: string | number | null | undefined): number | undefined {
  const value = Number.parseFloat(String(text ?? ''));
  return Number.isNaN(value) ? undefined : value;
}

/** The ERP writes a missing date as zeros. */
export const isOnPromotion = (product?: Partial<IProduct>): boolean =>
  Boolean(product?.promotionEndDate) && product?.promotionEndDate !== '00000000';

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
  const isSoldOut = Number.parseFloat(String(stock ?? 0)) <= 0;
  return isSoldOut ? [{ text: 'Sem estoque', state: 'error' }] : [];
}

/** Half a unit can't be sold. What is missing or can't be read says nothing. */
export function withoutWholeUnitTag(stock: string | undefined): IStateTag[] {
  const isSoldOut = Number.parseInt(stock ?? '', 10) <= 0;
  return isSoldOut ? [{ text: 'Sem estoque', state: 'error' }] : [];
}

/** A quantity as the services write it, in its unit. */
export const amount = (value: string | number, unit?: string): string =>
  unit ? `${value} ${unit}` : String(value);

/** Why a product is not on its shelf, by what the store should have of it. Stock below nothing may hide some. */
export const restockReason = (product?: IProduct): string =>
  readNumber(product?.stockInventory) ? 'Repor gôndola' : 'Sem estoque';
