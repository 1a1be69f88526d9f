import type { IProduct } from '@mobile/ondra-br-common-components';
import { readNumber, showDate } from '@mobile/platform';
import type { Fact } from '@mobile/task-kind';
import type { IValidityAlert } from './validity-alert';

/** When the product's units were counted last; nothing for what is no date. */
export function brigadeDate(task: IValidityAlert, product?: IProduct): string | undefined {
  const [, year, month, day] = /^(\d{4})(\d{2})(\d{2})$/.exec(product?.brigadeDate ?? '') ?? [];
  const counted = year && showDate(`${year}-${month}-${day}`);
  return counted || showDate(task.date_brigade) || undefined;
}

/** What the ERP knows of those units. The product tells it as it is now, the alert as it was. */
export function brigadeFacts(
  task: IValidityAlert,
  product: IProduct | undefined,
  isLoading: boolean | undefined,
): Fact[] {
  const counted = readNumber(product?.brigadeCreateQty);
  const left = (counted ?? 0) - (readNumber(product?.brigadeSaleQty) ?? 0);
  return [
    { label: 'Data brigada', value: brigadeDate(task, product) ?? 'Não informada', isLoading },
    { label: 'Qtd brigada', value: counted ?? task.validity_quantity ?? 0, isLoading },
    { label: 'Quantidade pendente de venda', value: left.toFixed(2), isLoading },
  ];
}
