import {
  type IProduct,
  type IStateTag,
  number2Currency,
  origin2Desc,
} from '@mobile/ondra-br-common-components';
import { BRASILIA_TIME, formatDateOrEmpty, formatQuantity, parseNumber } from '@mobile/platform';
import { countedText, type Fact, newestFirst, productTags, totalOf } from '@mobile/task-kind';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { placeText } from '../workflow/count';
import { isReturned } from '../workflow/is-returned';
import { originTag } from '../workflow/origins';
import { stepTags } from '../workflow/steps';

const RETURNED: IStateTag = { text: 'Devolvido', state: 'info' };

/** The tags below the product's name. */
export const headerTags = (task: IWholesaleAdjustment, product?: IProduct): IStateTag[] => [
  ...(isReturned(task) ? [RETURNED] : []),
  originTag(task.origin),
  ...stepTags(task),
  ...productTags(product),
];

/**
 * The rows about where the task comes from, and about the recorded stock.
 *
 * @param mayCome the product may still be loaded. The row for its present stock is kept free, so that nothing below
 *   moves later
 */
export function creationFacts(
  task: IWholesaleAdjustment,
  product?: IProduct,
  mayCome = false,
): Fact[] {
  const { origin, created_at, stock, unit, weight_variable: weightVariable } = task;
  const inventory = parseNumber(product?.stockInventory);
  const isMissing = inventory === undefined;
  return [
    { label: 'Origem da tarefa', value: origin2Desc(origin) ?? '' },
    {
      label: 'Data e hora da criação',
      value: `${formatDateOrEmpty(created_at, 'DD/MM/YY HH:MM', BRASILIA_TIME)} hrs`,
    },
    {
      label: 'Estoque Atual',
      value:
        isMissing && !mayCome
          ? undefined
          : formatQuantity(inventory, { weightVariable, unit: product?.saleUnit }),
      isReserved: isMissing,
    },
    { label: 'Estoque Origem', value: formatQuantity(stock ?? 0, { weightVariable, unit }) },
  ];
}

/** The rows about the latest count. The service adds some figures to it. */
export function countFacts(task: IWholesaleAdjustment): Fact[] {
  const { stock_difference, financial_value, stock_freezed, unit, weight_variable } = task;
  const count = newestFirst(task).find(({ type_action }) => type_action === 'COUNTED');
  const { count_sales_hall: hall, count_deposit: deposit } = count ?? {};
  const counted = (amount = 0) => countedText(amount, task);
  /** Some figures are missing until the service has worked them out. */
  const given = (amount: number | null | undefined, write: (amount: number) => string) =>
    amount === undefined || amount === null ? undefined : write(amount);
  const inUnit = (amount: number) =>
    formatQuantity(amount, { weightVariable: weight_variable, unit });
  return [
    { label: 'Local', value: placeText(count?.place ?? '') },
    { label: 'Operação', value: count?.operation ?? '' },
    { label: 'Motivo', value: count?.justification_action ?? '' },
    { label: 'Salão de Vendas', value: counted(hall) },
    { label: 'Depósito', value: counted(deposit) },
    { label: 'Contagem Total', value: counted(totalOf(hall, deposit)) },
    { label: 'Diferença de Estoque', value: given(stock_difference, inUnit) },
    {
      label: 'Custo Gerencial da Diferença',
      value: given(financial_value, number2Currency),
    },
    { label: 'Estoque Congelado', value: given(stock_freezed, inUnit) },
  ];
}
