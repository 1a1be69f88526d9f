function withNumber(text: string, sale: string): string {
  const number = Number.parseInt(sale, 10);
  return Number.isNaN(number) ? text : `${text} Número da Venda ${number}.`;
}

/** `sale` is the ERP's answer, which may hold no number. */
export const sentText = (sale: string): string => withNumber('Doação enviada com sucesso.', sale);

/** For an earlier try that had arrived after all, without the changes made since. */
export const changedText = (sale: string): string =>
  `${withNumber('A doação já estava registrada, sem as últimas alterações.', sale)} Antes de salvar novamente, deixe somente o que falta.`;
