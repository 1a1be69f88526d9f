import { number2Currency } from '@mobile/ondra-br-common-components';
import { formatQuantity } from '@mobile/platform';
import { FigureCards } from '@mobile/task-kind';
import { useProductFacts } from '../contexts/material-context';
import { numberOf } from '../product/number-of';

/** What everybody asks first: the price and the stock. */
export function MaterialDetailHeader() {
  const { priceCurrent, stockInventory, weightVariable, saleUnit } = useProductFacts();
  return (
    <FigureCards
      figures={[
        { label: 'Preço', value: number2Currency(numberOf(priceCurrent)) },
        {
          label: 'Estoque',
          value: formatQuantity(stockInventory, { weightVariable, unit: saleUnit }),
        },
      ]}
    />
  );
}
