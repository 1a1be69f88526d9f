import type { IInvoiceConsult } from '@mobile/ondra-br-common-components';
import { jsonKey, preferences } from '@mobile/platform';
import type { EntryRecord } from '../count/counted-item';

/** The invoice under count, alone in a list. Lies on the device for an app that is started again. */
export const keptOrder = jsonKey<IInvoiceConsult[]>('@RMOrder', []);

/** How the product under count was opened; on the device for the same reason. */
export const keptEntry = jsonKey<EntryRecord>('@RMEntryType', {});

/** The last code that was scanned for a count, as it was read. */
export const lastCode = {
  read: () => preferences.get('@RMcode'),
  write: (code: string) => preferences.set('@RMcode', code),
};
