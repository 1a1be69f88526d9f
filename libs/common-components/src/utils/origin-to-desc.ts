const LABELS = new Map([
  ['apv', 'Alerta Perda de Venda'],
  ['abi', 'JOB Aging BI'],
  ['ag', 'Auditoria de Gôndola'],
  ['lcm', 'Auditoria de LCM'],
  ['cm', 'Consulta de Mercadoria'],
  ['cp', 'Consulta Preço'],
  ['em', 'Entrada Mercadoria'],
  ['frcc', 'Dedizorezer'],
  ['frc', 'Uber'],
  ['jav', 'JOB Alerta Validade'],
  ['adp', 'Auditoria de Preço'],
  ['ee', 'Emissão de Etiqueta'],
  ['ae', 'Ajuste de Estoque'],
  ['aem', 'Ajuste de Estoque Mínimo'],
  ['rin', 'JOB Estoque Negativo'],
  ['dpe', 'Divergência de Preço'],
  ['jasv', 'JOB Alerta de Mercadoria sem Venda'],
  ['asv', 'Alerta de Mercadoria sem Venda'],
  ['ane', 'Armazenado não Exposto'],
  ['lp', 'Liquidação de Produtos'],
  ['rg', 'Reabastecimento de Gôndola'],
  ['are', 'Alerta de Ruptura de E-commerce'],
  ['aea', 'Ajuste de Estoque Atacado'],
  ['aen', 'Ajuste de Estoque Negativo'],
  ['sef', 'Solicitação Entre Filiais'],
  ['emp', 'PDV - De Olho na Validade'],
  ['amv', 'Alerta de Mercadoria Vencida'],
]);

/** The words for where a task came from; an unknown code stands for itself. */
export function origin2Desc<Origin extends string | null | undefined>(
  origin: Origin,
): Origin extends string ? string : Origin;
export function origin2Desc(origin: string | null | undefined) {
  return origin && (LABELS.get(String(origin).toLowerCase()) ?? origin);
}
