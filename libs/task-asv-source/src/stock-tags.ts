import type { IStateTag } from '@mobile/ondra-br-common-components';
import { parseNumber } from '@mobile/platform';

/** A missing stock counts as 0. A stock below 0 has a tag of its own. */
export function getStockTags(stock: string | number | null | undefined): IStateTag[] {
  const amount = parseNumber(stock ?? 0);
  if (amount === 0) return [{ text: 'Sem estoque', state: 'error' }];
  return amount !== undefined && amount < 0
    ? [{ text: 'Estoque negativo', state: 'info-pink' }]
    : [];
}
