import type { IOrderItem } from '@mobile/ondra-br-common-components';

/** Products without a bar code are told apart by their number. */
export const keyOf = ({ ean_product, sku_product }: IOrderItem): string =>
  ean_product ? `ean ${ean_product}` : `sku ${sku_product}`;

export const isListed = (items: IOrderItem[], item: IOrderItem): boolean =>
  items.some((other) => keyOf(other) === keyOf(item));

/** A product that is ordered already keeps its place, with its new quantity. */
export const withItem = (items: IOrderItem[], item: IOrderItem): IOrderItem[] =>
  isListed(items, item)
    ? items.map((other) => (keyOf(other) === keyOf(item) ? item : other))
    : [...items, item];
