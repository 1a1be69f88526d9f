/** Asks for the user's own words. */
export const OTHER_MOTIVE = 'Outro';

export const MOTIVES = [
  'Item não entregue pelo fornecedor por um longo período',
  'Mudança de gramatura',
  'Novo item',
  'Item sem histórico de venda devido a ruptura prolongada',
  'Aumento da demanda',
  'Diminuição da demanda',
  OTHER_MOTIVE,
];
