import type { IStateTag } from '@mobile/ondra-br-common-components';
import type { ICompetitorPrice } from './competitor-price';

/**
 * Our store's stock and the competitor's offer, as they were when the request was made. Without a stock on record the
 * product counts as sold out.
 */
export const requestTags = ({ stock, is_promotion }: ICompetitorPrice): IStateTag[] => [
  ...(Number(stock) > 0 ? [] : [{ text: 'Sem estoque', state: 'error' } as const]),
  ...(is_promotion === true ? [{ text: 'Promoção', state: 'success' } as const] : []),
];
