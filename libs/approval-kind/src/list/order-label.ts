import type { OrderBy } from '../rules/orders';

export const orderLabel = (order: OrderBy): string => `ORDER_BY_${order.toUpperCase()}`;
