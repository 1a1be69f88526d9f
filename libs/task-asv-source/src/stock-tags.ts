import type { IStateTag } from '@mobile/ondra-br-common-components';
import { readNumber } from '@mobile/platform';

/** Stock below nothing is another problem than none. What is missing counts as none. */
export function stockTags(stock: string | number | null | undefined): IStateTag[] {
  const amount = readNumber(stock ?? 0);
  if (amount === 0) return [{ text: 'Sem estoque', state: 'error' }];
  return amount !== undefined && amount < 0
    ? [{ text: 'Estoque negativo', state: 'info-pink' }]
    : [];
}
