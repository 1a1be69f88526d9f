/** The ways in which stock can change, as the ERP lists them. */
export const OPERATIONS = [
  '308 - Saida de estoque - Inv. Rotativo',
  '309 - Entrada de estoque - Inv. Rotativo',
  '311 - Saida para refeitório',
  '312 - Descarte Nestle',
  '313 - Entrada para acerto de Inv.',
  '314 - Saida para acerto de Inv.',
  '316 - Saida int - Consumo Mat es...',
  '317 - Baixa por rendimento',
  '319 - Baixa perda op. vendas ext...',
];

/** The reasons for a change of the stock. */
export const MOTIVES = [
  '14 - Ajuste estoque',
  '15 - Correção de inventario Geral',
  '16 - Devolução autorizada para abatimento de quebra',
  '17 - Fragmentação de Pack',
  '18 - Inventário Mensual Perecíveis',
  '81 - Inventário Rotativo',
  '82 - Inversao de Etiqueta',
];

/** The reasons with which the store manager accepts a count that looks wrong. */
export const JUSTIFY = [
  'Recontagem',
  'Troca de NF',
  'Acordo de Verba',
  'Ajuste Indevido',
  'NF Pendente',
  'Separação televendas',
];
