import { type ITask, number2Currency, origin2Desc } from '@mobile/ondra-br-common-components';
import { BRASILIA_TIME, formatDateOrEmpty, formatQuantity } from '@mobile/platform';
import type { Fact } from './Facts';

export type CommonFacts = Record<'origin' | 'created' | 'price' | 'stock', Fact>;

/** What every task tells, in the order in which most kinds tell it. */
export const commonFacts = ({
  origin,
  created_at,
  current_price,
  stock,
  unit,
}: ITask): CommonFacts => ({
  origin: { label: 'Origem da tarefa', value: origin2Desc(origin) ?? '' },
  created: {
    label: 'Data e hora de criação',
    value: `${formatDateOrEmpty(created_at, 'DD/MM/YY HH:MM', BRASILIA_TIME)} hrs`,
  },
  price: { label: 'Preço de origem', value: number2Currency(current_price ?? undefined) },
  stock: { label: 'Estoque de origem', value: formatQuantity(stock, { unit }) },
});
