import { float2weight, type IProduct, number2Currency } from '@mobile/ondra-br-common-components';
import { amount, readNumber } from '@mobile/task-kind';

/** What there is of the product in our own store. */
export function stockText({ stockInventory, weightVariable, saleUnit }: IProduct): string {
  const stock = readNumber(stockInventory);
  return stock === undefined ? '-' : amount(float2weight(stock, weightVariable), saleUnit);
}

export const priceText = ({ priceCurrent }: IProduct): string => number2Currency(priceCurrent || 0);
