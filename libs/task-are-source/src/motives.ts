// The service gets these texts.

/** The product was in the stock room. With this reason the shelf is refilled. */
export const ANE_MOTIVE = 'Armazenado não Exposto (produto estava no depósito)';
/** The product is in stock on paper only. With this reason the stock is adjusted. */
export const VIRTUAL_STOCK = 'Estoque virtual';

/** Why a product that was found didn't go out with the order. */
export const ARE_MOTIVE_LIST_TRUE = [
  ANE_MOTIVE,
  'Picker não localizou o produto no salão de vendas, mas estava exposto corretamente',
  'Picker não localizou o produto no salão de vendas, mas estava exposto incorretamente',
];

/** Why a product was not found. */
export const ARE_MOTIVE_LIST_FALSE = [
  VIRTUAL_STOCK,
  'Não encontrado produto de origem (fatiado/processado)',
];
