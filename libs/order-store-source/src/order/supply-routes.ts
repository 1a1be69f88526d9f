import type { IOrderItem, IStateTag } from '@mobile/ondra-br-common-components';

export type RouteCode = IOrderItem['type_collect'];

interface SupplyRoute {
  /** What the ERP calls the route. */
  erpName: string;
  label: string;
  tag: IStateTag;
  /** Logged when an order by this route is created. */
  event: string;
}

/** The routes by which goods reach a store. An order is sent route by route, in this order. */
export const SUPPLY_ROUTES: Record<RouteCode, SupplyRoute> = {
  L: {
    erpName: 'DIRETO LOJA',
    label: 'Direto Loja',
    tag: { text: 'Direto Loja', status: 'orange' },
    event: 'ORDER_STORE_CREATE_DIRETO',
  },
  D: {
    erpName: 'DIRETISSIMO',
    label: 'Diretíssimo',
    tag: { text: 'Diretissimo', status: 'sky-blue' }, // users know the tag without the accent
    event: 'ORDER_STORE_CREATE_DIRETISSIMO',
  },
  I: {
    erpName: 'ESTOCADO',
    label: 'Estocado',
    tag: { text: 'Estocado', status: 'pink' },
    event: 'ORDER_STORE_CREATE_ESTOCADO',
  },
};

export const ROUTE_CODES = Object.keys(SUPPLY_ROUTES) as RouteCode[];

/** The stores that may order goods from the central stock ("Estocado"). None so far. */
const ORDER_STORE_ESTOCADO_CANUSE: string[] = [];

/**
 * Undefined if the store may not order the product.
 *
 * @param delivery the route's name in the ERP
 */
export function findRoute(delivery: string | undefined, storeId: string): RouteCode | undefined {
  const route = ROUTE_CODES.find((code) => SUPPLY_ROUTES[code].erpName === delivery);
  return route === 'I' && !ORDER_STORE_ESTOCADO_CANUSE.includes(storeId) ? undefined : route;
}
