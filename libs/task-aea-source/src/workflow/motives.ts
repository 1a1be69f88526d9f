/** What the ERP calls the ways in which stock can change. */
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

/** Why it changed. */
export const MOTIVES = [
  '14 - Ajuste estoque',
  '15 - Correção de inventario Geral',
  '16 - Devolução autorizada para abatimento de quebra',
  '17 - Fragmentação de Pack',
  '18 - Inventário Mensual Perecíveis',
  '81 - Inventário Rotativo',
  '82 - Inversao de Etiqueta',
];

/** Why the store manager lets a count pass that looks wrong. */
export const JUSTIFY = [
  'Recontagem',
  'Troca de NF',
  'Acordo de Verba',
  'Ajuste Indevido',
  'NF Pendente',
  'Separação televendas',
];
