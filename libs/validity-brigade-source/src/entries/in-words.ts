import type { IBrigadeEntry } from '@mobile/ondra-br-common-components';
import { dayText, quantityText, readTime } from '@mobile/platform';

/** Without the zeros that the ERP fills it up with. */
export const skuInWords = (sku: string | number): string => String(sku).replace(/^0+/, '');

/** When an entry was changed last; `between` joins day and time. */
export const changeInWords = ({ DATA, HORA }: IBrigadeEntry, between: string): string =>
  `${dayText(DATA)}${between}${readTime(HORA)?.slice(0, 5) ?? ''}`;

type Counted = Pick<IBrigadeEntry, 'DESCMERCA' | 'QUANTIDADE' | 'VALIDADE'>;

/** What a question is about: rows move while the ERP answers, and a product has several dates. */
export const entryInWords = ({ DESCMERCA, QUANTIDADE, VALIDADE }: Counted): string =>
  `${DESCMERCA}: quantidade ${quantityText(QUANTIDADE, {})}, validade ${dayText(VALIDADE)}`;
