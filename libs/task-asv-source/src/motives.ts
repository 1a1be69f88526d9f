/** Why a product on the shelf doesn't sell. */
export const ASV_MOTIVE_LIST = [
  'Difícil acesso para o cliente',
  'Estava sem preço',
  'Produto exposto errado',
  'Preferências do consumidor',
  'Preço não atrativo',
  'Estoque virtual',
];

const ONLY_OWN = 'Preço não atrativo';

export const motivesFor = (origin?: string): string[] =>
  origin === 'ASV' ? ASV_MOTIVE_LIST : ASV_MOTIVE_LIST.filter((motive) => motive !== ONLY_OWN);
