/** Offered only for alerts of the origin "ASV". */
const ONLY_FOR_ASV = 'Preço não atrativo';

/** Why a product on the shelf doesn't sell. */
export const ASV_MOTIVE_LIST = [
  'Difícil acesso para o cliente',
  'Estava sem preço',
  'Produto exposto errado',
  'Preferências do consumidor',
  ONLY_FOR_ASV,
  'Estoque virtual',
];

export const getMotives = (origin?: string): string[] =>
  origin === 'ASV' ? ASV_MOTIVE_LIST : ASV_MOTIVE_LIST.filter((motive) => motive !== ONLY_FOR_ASV);
