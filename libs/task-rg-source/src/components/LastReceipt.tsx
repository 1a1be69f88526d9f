import type { IProduct } from '@mobile/ondra-br-common-components';
import { showDate } from '@mobile/platform';
import { lastReceipt, receivedAmount } from '@mobile/task-kind';
import { XAlert } from '@team_tovi/kelpa';

/** What last came in, for the user to look for. Left out when the ERP's date can't be read. */
export function LastReceipt({ product }: { product?: IProduct }) {
  const date = product && lastReceipt(product, '-03:00');
  const day = date ? showDate(date, 'DD/MM/YY HH:MM', -3) : '-';
  if (!day) return null;
  return (
    <XAlert type="info">
      Quantidade Recebida: <strong>{receivedAmount(product)}</strong>
      <br />
      Última recepção: <strong>{date ? `${day} hrs` : day}</strong>
    </XAlert>
  );
}
