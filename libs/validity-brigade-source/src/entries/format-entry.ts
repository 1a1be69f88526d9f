import type { IBrigadeEntry } from '@mobile/ondra-br-common-components';
import { formatDay, formatQuantity, parseTime } from '@mobile/platform';

/** A product number without the leading zeros of the ERP. */
export const formatSku = (sku: string | number): string => String(sku).replace(/^0+/, '');

/** When an entry was changed last; `separator` joins day and time. */
export const formatChangeTime = ({ DATA, HORA }: IBrigadeEntry, separator: string): string =>
  `${formatDay(DATA)}${separator}${parseTime(HORA)?.slice(0, 5) ?? ''}`;

/** An entry's quantity. Entries tell neither a unit nor whether the product is sold by weight. */
export const formatEntryQuantity = ({ QUANTIDADE }: Pick<IBrigadeEntry, 'QUANTIDADE'>): string =>
  formatQuantity(QUANTIDADE, {});

type Counted = Pick<IBrigadeEntry, 'DESCMERCA' | 'QUANTIDADE' | 'VALIDADE'>;

/**
 * An entry in one sentence, so that a dialog can say which entry it is about. The list behind the dialog may move, and
 * a product can have several dates.
 */
export const describeEntry = (entry: Counted): string =>
  `${entry.DESCMERCA}: quantidade ${formatEntryQuantity(entry)}, validade ${formatDay(entry.VALIDADE)}`;
