import { float2weight, type IProduct, number2Currency } from '@mobile/ondra-br-common-components';
import { amount, readNumber } from '@mobile/task-kind';

/** What there is of the product in our own store. An empty stock is none left, unlike one that nobody told. */
export function stockText({ stockInventory, weightVariable, saleUnit }: IProduct): string {
  if (stockInventory === undefined) return '-';
  return amount(float2weight(readNumber(stockInventory) ?? 0, weightVariable), saleUnit);
}

export const priceText = ({ priceCurrent }: IProduct): string => number2Currency(priceCurrent || 0);
