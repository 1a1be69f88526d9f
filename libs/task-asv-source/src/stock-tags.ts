import type { IStateTag } from '@mobile/ondra-br-common-components';

/** Stock below nothing is another problem than none. What is missing counts as none. */
export function stockTags(stock: string | number | null | undefined): IStateTag[] {
  const amount = Number.parseFloat(String(stock ?? 0));
  if (amount === 0) return [{ text: 'Sem estoque', state: 'error' }];
  return amount < 0 ? [{ text: 'Estoque negativo', state: 'info-pink' }] : [];
}
