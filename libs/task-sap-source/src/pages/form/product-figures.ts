import { type IProduct, number2Currency } from '@mobile/ondra-br-common-components';
import { formatQuantity, parseNumber } from '@mobile/platform';

/** An unknown price counts as 0. */
export function productFigures(product: IProduct) {
  const { priceCurrent, stockInventory, weightVariable, saleUnit: unit } = product;
  return [
    { label: 'Preço atual', value: number2Currency(parseNumber(priceCurrent) ?? 0) },
    { label: 'Estoque atual', value: formatQuantity(stockInventory, { weightVariable, unit }) },
  ];
}
