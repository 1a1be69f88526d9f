/** Why loss prevention rejects an adjustment. */
export const STOCK_ADJUST_MOTIVE = [
  'NF do fornecedor pendente',
  'NF do CD pendente.',
  'NF de devolução do fornecedor pendente.',
  'Venda desatualizada.',
  'Contagem errada.',
  'Troca fácil pendente de finalização.',
];

/** Why the store's manager rejects one. */
export const STOCK_ADJUST_MANAGER_TO_REJECT = [
  'Entrada da mercadoria',
  'Pendência de vendas',
  'Sem sistema',
];

/** Why an alert about negative stock isn't followed up. */
export const STOCK_ADJUST_TOOL_RIN_DISCARD = [
  'Falta de efetivo para contar',
  'Recebimento do produto/nota',
  'Erro de lançamento',
  'Item em discrepância',
  'Remessa pendente',
  'Inversão de código',
];
