import {
  type IProduct,
  type IStateTag,
  number2Currency,
  origin2Desc,
} from '@mobile/ondra-br-common-components';
import { BRASILIA_TIME, formatDateOrEmpty, formatQuantity, parseNumber } from '@mobile/platform';
import { countedText, type Fact, newestFirst, productTags, totalOf } from '@mobile/task-kind';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { getPlaceName } from '../workflow/count';
import { isReturned } from '../workflow/is-returned';
import { getOriginTag } from '../workflow/origins';
import { stepTags } from '../workflow/steps';

const RETURNED: IStateTag = { text: 'Devolvido', state: 'info' };

/** The tags below the product's name. */
export const getHeaderTags = (task: IWholesaleAdjustment, product?: IProduct): IStateTag[] => [
  ...(isReturned(task) ? [RETURNED] : []),
  getOriginTag(task.origin),
  ...stepTags(task),
  ...productTags(product),
];

/**
 * The rows about the task's origin and the recorded stock.
 *
 * @param options.reservesStockRow the row of an unknown present stock keeps its place: the product may still be loaded,
 *   and nothing below moves then
 */
export function getCreationFacts(
  task: IWholesaleAdjustment,
  { product, reservesStockRow }: { product?: IProduct; reservesStockRow: boolean },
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
        isMissing && !reservesStockRow
          ? undefined
          : formatQuantity(inventory, { weightVariable, unit: product?.saleUnit }), // "-" if unknown: it keeps the row
      isReserved: isMissing,
    },
    { label: 'Estoque Origem', value: formatQuantity(stock ?? 0, { weightVariable, unit }) },
  ];
}

/** The rows about the latest count. A row with an empty text stays, one without a value is left out. */
export function getCountFacts(task: IWholesaleAdjustment): Fact[] {
  const { stock_difference, financial_value, stock_freezed, unit, weight_variable } = task;
  const count = newestFirst(task).find(({ type_action }) => type_action === 'COUNTED');
  const { count_sales_hall: hall, count_deposit: deposit } = count ?? {};
  /** Writes the unit in small letters, as all counts do. */
  const formatCounted = (amount = 0) => countedText(amount, task);
  /** For the figures that the service adds later. */
  const formatIfKnown = (amount: number | null | undefined, format: (amount: number) => string) =>
    amount === undefined || amount === null ? undefined : format(amount);
  const formatInUnit = (amount: number) =>
    formatQuantity(amount, { weightVariable: weight_variable, unit });
  return [
    { label: 'Local', value: getPlaceName(count?.place ?? '') },
    { label: 'Operação', value: count?.operation ?? '' },
    { label: 'Motivo', value: count?.justification_action ?? '' },
    { label: 'Salão de Vendas', value: formatCounted(hall) },
    { label: 'Depósito', value: formatCounted(deposit) },
    { label: 'Contagem Total', value: formatCounted(totalOf(hall, deposit)) },
    { label: 'Diferença de Estoque', value: formatIfKnown(stock_difference, formatInUnit) },
    {
      label: 'Custo Gerencial da Diferença',
      value: formatIfKnown(financial_value, number2Currency),
    },
    { label: 'Estoque Congelado', value: formatIfKnown(stock_freezed, formatInUnit) },
  ];
}
