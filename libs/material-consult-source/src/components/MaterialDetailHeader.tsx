import { number2Currency } from '@mobile/ondra-br-common-components';
import { formatQuantity } from '@mobile/platform';
import { FigureCards } from '@mobile/task-kind';
import { useProductFacts } from '../contexts/material-context';
import { parseOrZero } from '../product/parse-or-zero';

export function MaterialDetailHeader() {
  const { priceCurrent, stockInventory, weightVariable, saleUnit } = useProductFacts();
  return (
    <FigureCards
      figures={[
        { label: 'Preço', value: number2Currency(parseOrZero(priceCurrent)) },
        {
          label: 'Estoque',
          value: formatQuantity(stockInventory, { weightVariable, unit: saleUnit }),
        },
      ]}
    />
  );
}
