/** Offered only for sales in the store: online shoppers don't see the store's price. */
const ONLY_IN_STORE = 'Preço não atrativo';

/** Why a product on the shelf doesn't sell. */
export const APV_MOTIVE_LIST = [
  'Difícil acesso para o cliente',
  'Estava sem preço',
  'Produto exposto errado',
  'EAN errado',
  ONLY_IN_STORE,
];

/** Alerts about online orders have other origins. */
const SOLD_IN_STORE = 'APV';

export const getMotives = (origin?: string): string[] =>
  origin === SOLD_IN_STORE
    ? APV_MOTIVE_LIST
    : APV_MOTIVE_LIST.filter((motive) => motive !== ONLY_IN_STORE);
