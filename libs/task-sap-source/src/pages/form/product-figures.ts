import { float2weight, type IProduct, number2Currency } from '@mobile/ondra-br-common-components';
import { readNumber } from '@mobile/task-kind';

/** What the product costs now, and how much there is of it. */
export function productFigures(product: IProduct) {
  const { priceCurrent, stockInventory, weightVariable, saleUnit = '' } = product;
  const stock = readNumber(stockInventory);
  return [
    { label: 'Preço atual', value: number2Currency(readNumber(priceCurrent) ?? 0) },
    {
      label: 'Estoque atual',
      value: stock === undefined ? '-' : `${float2weight(stock, weightVariable)} ${saleUnit}`,
    },
  ];
}
