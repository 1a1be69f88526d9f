import type { IProduct } from '@mobile/ondra-br-common-components';
import { receivedAmount, shortReceiptText } from '@mobile/task-kind';
import { XAlert } from '@team_tovi/kelpa';

/** What last came in, so that the user knows what to look for. Left out if the ERP's date can't be read. */
export function LastReceipt({ product }: { product?: Partial<IProduct> }) {
  const received = shortReceiptText(product);
  if (!received) return null;
  return (
    <XAlert type="info">
      Quantidade Recebida: <strong>{receivedAmount(product)}</strong>
      <br />
      Última recepção: <strong>{received}</strong>
    </XAlert>
  );
}
