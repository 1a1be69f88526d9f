/** What the button that applies filters says of their outcome. */
export const applyText = (hasFilter: boolean, total: number): string =>
  hasFilter ? `Aplicar filtro (${total}) resultado${total > 1 ? 's' : ''}` : 'Aplicar filtro';
