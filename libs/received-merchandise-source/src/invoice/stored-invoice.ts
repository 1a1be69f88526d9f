import type { IInvoiceConsult } from '@mobile/ondra-br-common-components';
import { jsonKey, textKey } from '@mobile/platform';
import { countKey } from '../count/count-key';
import type { EntryRecord } from '../count/counted-item';

/** The invoice under count, alone in a list, for an app that is started again. */
export const storedInvoice = jsonKey<IInvoiceConsult[]>('@RMOrder', [], { owner: 'store' });

/** Its count's key, here and at the service. */
export function countKeyOf([answer]: IInvoiceConsult[]): string {
  const details = answer?.details?.[0];
  return countKey(details?.purchaseNumber, details?.invoiceNumber);
}

/** How the product under count was opened: after a restart it opens in the same way. */
export const storedEntry = jsonKey<EntryRecord>('@RMEntryType', {}, { owner: 'store' });

/** The last code scanned for a count. Finds the product again, should its `storedEntry` lack the `code`. */
export const storedScan = textKey('@RMcode', { owner: 'store' });
