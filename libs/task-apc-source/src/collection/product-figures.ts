import { type IProduct, number2Currency } from '@mobile/ondra-br-common-components';
import { quantityText, readNumber } from '@mobile/platform';

/** What there is of the product in our own store. An empty stock is none left, unlike one that nobody told. */
export function stockText({ stockInventory, weightVariable, saleUnit }: IProduct): string {
  if (stockInventory === undefined) return '-';
  return quantityText(readNumber(stockInventory) ?? 0, { weightVariable, unit: saleUnit });
}

export const priceText = ({ priceCurrent }: IProduct): string => number2Currency(priceCurrent || 0);
