/** With this reason the user has to write their own. */
export const OTHER_MOTIVE = 'Outro';

/** The reasons for another minimum. */
export const MOTIVES = [
  'Item não entregue pelo fornecedor por um longo período',
  'Mudança de gramatura',
  'Novo item',
  'Item sem histórico de venda devido a ruptura prolongada',
  'Aumento da demanda',
  'Diminuição da demanda',
  OTHER_MOTIVE,
];
