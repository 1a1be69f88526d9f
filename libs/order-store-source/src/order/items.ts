import type { IOrderItem, IOrderPreCollection } from '@mobile/ondra-br-common-components';

/** A packet and the box around it have bar codes of their own, and are one product to order. */
export const keyOf = ({ sku_product, ean_product }: IOrderItem): string =>
  sku_product ? `sku ${sku_product}` : `ean ${ean_product}`;

const isListed = (items: IOrderItem[], item: IOrderItem): boolean =>
  items.some((other) => keyOf(other) === keyOf(item));

/** A product that is ordered already keeps its place, with its new quantity. */
export const withItem = (items: IOrderItem[], item: IOrderItem): IOrderItem[] =>
  isListed(items, item)
    ? items.map((other) => (keyOf(other) === keyOf(item) ? item : other))
    : [...items, item];

/** One order loses the items; with the last one it is gone. */
export const withoutItems = (
  orders: IOrderPreCollection[],
  id: number,
  gone: IOrderItem[],
): IOrderPreCollection[] =>
  orders.flatMap((order) => {
    if (order.id !== id) return [order];
    const items = order.items.filter((item) => !isListed(gone, item));
    return items.length > 0 ? [{ ...order, items }] : [];
  });
