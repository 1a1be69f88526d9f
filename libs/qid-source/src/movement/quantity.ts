import type { IQidItem } from '@mobile/ondra-br-common-components';
import { parseNumber, parseTypedNumber } from '@mobile/platform';

/** The typed quantity as a number; 0 where nothing is typed. */
export const quantityOf = ({ qtdy }: IQidItem): number => parseTypedNumber(qtdy) ?? 0;

/** The typed quantity with a decimal point, as the ERP reads it. */
export const formatErpQuantity = ({ qtdy = '' }: IQidItem): string =>
  qtdy.replaceAll(',', '.').replace(/\.$/, '');

/** An unknown stock allows any quantity. */
export const isAboveStock = (item: IQidItem): boolean =>
  quantityOf(item) > (parseNumber(item.inStock) ?? Number.POSITIVE_INFINITY);
