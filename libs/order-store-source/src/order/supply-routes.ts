import type { IOrderItem, IStateTag } from '@mobile/ondra-br-common-components';

type Via = IOrderItem['type_collect'];

interface Route {
  /** What the ERP calls it. */
  delivery: string;
  label: string;
  tag: IStateTag;
  event: string;
}

/** The ways in which goods reach a store, in the order in which they are sent. */
export const ROUTES: Record<Via, Route> = {
  L: {
    delivery: 'DIRETO LOJA',
    label: 'Direto Loja',
    tag: { text: 'Direto Loja', status: 'orange' },
    event: 'ORDER_STORE_CREATE_DIRETO',
  },
  D: {
    delivery: 'DIRETISSIMO',
    label: 'Diretíssimo',
    tag: { text: 'Diretissimo', status: 'sky-blue' },
    event: 'ORDER_STORE_CREATE_DIRETISSIMO',
  },
  I: {
    delivery: 'ESTOCADO',
    label: 'Estocado',
    tag: { text: 'Estocado', status: 'pink' },
    event: 'ORDER_STORE_CREATE_ESTOCADO',
  },
};

export const VIAS = Object.keys(ROUTES) as Via[];

/** Stores that may order what lies in the central stock. None so far. */
const ORDER_STORE_ESTOCADO_CANUSE: string[] = [];

/** How the store may order a product; nothing if it may not. */
export function viaOf(delivery: string | undefined, storeId: string): Via | undefined {
  const via = VIAS.find((it) => ROUTES[it].delivery === delivery);
  return via === 'I' && !ORDER_STORE_ESTOCADO_CANUSE.includes(storeId) ? undefined : via;
}
