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

/** The origin of alerts about sales in the store. Those of online orders have other ones. */
const SOLD_IN_STORE = 'APV';

/** The reasons to choose from, by the origin of the alert. */
export const getMotives = (origin?: string): string[] =>
  origin === SOLD_IN_STORE
    ? APV_MOTIVE_LIST
    : APV_MOTIVE_LIST.filter((motive) => motive !== ONLY_IN_STORE);
