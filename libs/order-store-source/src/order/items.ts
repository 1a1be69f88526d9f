import type { IOrderItem, IOrderPreCollection } from '@mobile/ondra-br-common-components';

/** Identifies a product in an order. The number comes first: a packet and its box have different bar codes. */
export const keyOf = ({ sku_product, ean_product }: IOrderItem): string =>
  sku_product ? `sku ${sku_product}` : `ean ${ean_product}`;

const isListed = (items: IOrderItem[], item: IOrderItem): boolean =>
  items.some((other) => keyOf(other) === keyOf(item));

/** Adds a product, or replaces it in its place. */
export const withItem = (items: IOrderItem[], item: IOrderItem): IOrderItem[] =>
  isListed(items, item)
    ? items.map((other) => (keyOf(other) === keyOf(item) ? item : other))
    : [...items, item];

/** An order without items is removed. */
export const withoutItems = (
  orders: IOrderPreCollection[],
  id: number,
  removed: IOrderItem[],
): IOrderPreCollection[] =>
  orders.flatMap((order) => {
    if (order.id !== id) return [order];
    const items = order.items.filter((item) => !isListed(removed, item));
    return items.length > 0 ? [{ ...order, items }] : [];
  });
