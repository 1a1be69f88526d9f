import type { IInvoiceConsult } from '@mobile/ondra-br-common-components';
import { isSameCode } from '@mobile/platform';
import { _translate } from '../texts';

/** The service's word for a finished count. */
const FINISHED = 'Contagem Finalizada';

/** Why the invoice can't be counted; nothing when it can. */
export function objectionToCounting([answer]: IInvoiceConsult[]): string | undefined {
  const messages = answer?.message ?? [];
  // Message 021: the order has items in their final shipment, which is what the text `INVOICE_NOT_FOUND` says, despite
  // its name. Message 007: the count was begun in another unit.
  if (messages.some(({ number }) => isSameCode(number, '021')))
    return _translate('INVOICE_NOT_FOUND');
  const error = messages.find(({ type }) => type === 'E');
  if (isSameCode(error?.number, '007'))
    return _translate('MATERIAL_HAS_COUNTED_IN_UNIT_MEASUREMENT');
  if (error) return String(error.text ?? '').trim() || _translate('PHRASE_UNABLE_PROCESS_INVOICE');
  if (answer?.details?.[0]?.invoiceSituation === FINISHED) {
    return _translate('INVOICE_ALREADY_BEEN_FINALIZED');
  }
  // An invoice that can be counted always has a message, too.
  return messages.length && answer?.items?.length ? undefined : _translate('ORDER_EMPTY_ITEMS');
}
