import {
  formatInputNumber,
  type IQidItem,
  limitWeightLength,
} from '@mobile/ondra-br-common-components';
import { readNumber } from '@mobile/platform';

/** The item after typing; a text that is no quantity changes nothing. */
export const withTyped = (item: IQidItem, typed: string): IQidItem =>
  limitWeightLength(5, 3, typed)
    ? { ...item, qtdy: formatInputNumber(typed, item.weightVariable) }
    : item;

export const quantityOf = ({ qtdy = '0', weightVariable }: IQidItem): number =>
  readNumber(formatInputNumber(qtdy, weightVariable).replace(',', '.')) ?? 0;

/** As typed, the way the ERP reads it. */
export const sentQuantity = ({ qtdy = '' }: IQidItem): string =>
  qtdy.replaceAll(',', '.').replace(/\.$/, '');

/** Nobody knows what a stock without a figure would allow. */
export const isAboveStock = (item: IQidItem): boolean =>
  quantityOf(item) > (readNumber(item.inStock) ?? Number.POSITIVE_INFINITY);
