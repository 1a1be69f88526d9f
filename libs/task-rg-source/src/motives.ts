/** The stock exists on paper only. With this reason, the app also asks for a stock adjustment. */
export const VIRTUAL_STOCK = 'Estoque virtual';

/** Why the shelf can't be restocked. */
export const RG_MOTIVE_LIST = [
  'Em movimentação interna',
  VIRTUAL_STOCK,
  'Em processo de devolução',
  'Não foi necessário reabastecer',
];
