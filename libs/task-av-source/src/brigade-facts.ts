import type { IProduct, IStore } from '@mobile/ondra-br-common-components';
import {
  formatDateOrEmpty,
  formatWeight,
  isWeighed,
  parseDay,
  parseNumber,
} from '@mobile/platform';
import type { Fact } from '@mobile/task-kind';
import type { IValidityAlert } from './validity-alert';

/** Only SAP keeps brigades: counts of a product's units with the same expiry date. */
export const keepsBrigades = (store?: Partial<IStore>): boolean => store?.erp === 'sap';

/** The day of the product's last brigade, if there is a date that can be read. */
export function getBrigadeDate(task: IValidityAlert, product?: IProduct): string | undefined {
  return formatDateOrEmpty(parseDay(product?.brigadeDate) ?? task.date_brigade) || undefined;
}

/**
 * About the last brigade. The product has its present figures. Where they are missing, those from the time of the alert
 * are shown.
 */
export function getBrigadeFacts(
  task: IValidityAlert,
  product: IProduct | undefined,
  isLoading: boolean | undefined,
): Fact[] {
  const counted = parseNumber(product?.brigadeCreateQty);
  const isByWeight = isWeighed({ weightVariable: product?.weightVariable, unit: task.unit });
  const formatAmount = (value: number, format: (value: number) => string) =>
    isByWeight ? formatWeight(value) : format(value);
  // The alert doesn't know what was sold since the count: without the product's figures this one is 0. The stores know
  // it with two decimals, even of pieces: "7.00".
  const unsold = (counted ?? 0) - (parseNumber(product?.brigadeSaleQty) ?? 0);
  return [
    { label: 'Data brigada', value: getBrigadeDate(task, product) ?? 'Não informada', isLoading },
    {
      label: 'Qtd brigada',
      value: formatAmount(counted ?? task.validity_quantity ?? 0, String),
      isLoading,
    },
    {
      label: 'Quantidade pendente de venda',
      value: formatAmount(unsold, (units) => units.toFixed(2)),
      isLoading,
    },
  ];
}
