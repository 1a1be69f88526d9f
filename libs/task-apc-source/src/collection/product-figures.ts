import { type IProduct, number2Currency } from '@mobile/ondra-br-common-components';
import { formatQuantity, parseNumber } from '@mobile/platform';

/** The stock in our own store. `null` means that nothing is left, `undefined` that it isn't known. */
export function formatStock({ stockInventory, weightVariable, saleUnit }: IProduct): string {
  if (stockInventory === undefined) return '-';
  return formatQuantity(parseNumber(stockInventory) ?? 0, { weightVariable, unit: saleUnit });
}

export const formatOwnPrice = ({ priceCurrent }: IProduct): string =>
  number2Currency(priceCurrent || 0);
