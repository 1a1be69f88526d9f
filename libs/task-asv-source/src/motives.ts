/** Offered only for sales in the store: online shoppers don't see the store's price. */
const ONLY_IN_STORE = 'Preço não atrativo';

/** Why a product on the shelf doesn't sell. */
export const ASV_MOTIVE_LIST = [
  'Difícil acesso para o cliente',
  'Estava sem preço',
  'Produto exposto errado',
  'Preferências do consumidor',
  ONLY_IN_STORE,
  'Estoque virtual',
];

/** The reasons to choose from, by the origin of the alert. */
export const getMotives = (origin?: string): string[] =>
  origin === 'ASV' ? ASV_MOTIVE_LIST : ASV_MOTIVE_LIST.filter((motive) => motive !== ONLY_IN_STORE);
