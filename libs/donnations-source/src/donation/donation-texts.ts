/** `sale` is the ERP's answer, which may hold no number. */
export function sentText(sale: string): string {
  const number = Number.parseInt(sale, 10);
  const sent = 'Doação enviada com sucesso.';
  return Number.isNaN(number) ? sent : `${sent} Número da Venda ${number}.`;
}
