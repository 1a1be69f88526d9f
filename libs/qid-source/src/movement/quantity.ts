import type { IQidItem } from '@mobile/ondra-br-common-components';
import { readNumber, readTyped } from '@mobile/platform';

export const quantityOf = ({ qtdy }: IQidItem): number => readTyped(qtdy) ?? 0;

/** As typed, the way the ERP reads it. */
export const sentQuantity = ({ qtdy = '' }: IQidItem): string =>
  qtdy.replaceAll(',', '.').replace(/\.$/, '');

/** Nobody knows what a stock without a figure would allow. */
export const isAboveStock = (item: IQidItem): boolean =>
  quantityOf(item) > (readNumber(item.inStock) ?? Number.POSITIVE_INFINITY);
