import type { IBrigadeEntry } from '@mobile/ondra-br-common-components';
import { formatDay, formatQuantity, parseTime } from '@mobile/platform';

/** A product number without the leading zeros of the ERP. */
export const formatSku = (sku: string | number): string => String(sku).replace(/^0+/, '');

/** When an entry was changed last; `separator` joins day and time. */
export const formatChangeTime = ({ DATA, HORA }: IBrigadeEntry, separator: string): string =>
  `${formatDay(DATA)}${separator}${parseTime(HORA)?.slice(0, 5) ?? ''}`;

type Counted = Pick<IBrigadeEntry, 'DESCMERCA' | 'QUANTIDADE' | 'VALIDADE'>;

/**
 * An entry in one sentence, so that a dialog can say which entry it is about. The list behind the dialog may move, and
 * a product can have several dates.
 */
export const describeEntry = ({ DESCMERCA, QUANTIDADE, VALIDADE }: Counted): string =>
  `${DESCMERCA}: quantidade ${formatQuantity(QUANTIDADE, {})}, validade ${formatDay(VALIDADE)}`;
