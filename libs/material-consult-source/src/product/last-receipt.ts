import { formatDate, type IProduct } from '@mobile/ondra-br-common-components';

/** When goods last came in, as the ERP writes it: Brasília time, wherever the phone is. Nothing if it can't be read. */
export function lastReceipt(product: Partial<IProduct>): string | undefined {
  const day = product.invoiceEntryDate?.replace(/^(\d{4})(\d{2})(\d{2})$/, '$1-$2-$3');
  const time = product.invoiceEntryTime?.replace(/^(\d{2})(\d{2})(\d{2})$/, '$1:$2:$3');
  const received = new Date(`${day}T${time}-03:00`);
  if (Number.isNaN(received.getTime())) return undefined;
  return `${formatDate(received, 'DD/MM/YY HH:MM', -3)} hrs`;
}
