import type { IBrigadeEntry } from '@mobile/ondra-br-common-components';
import { dayText, readTime } from '@mobile/platform';

/** Without the zeros that the ERP fills it up with. */
export const skuInWords = (sku: string | number): string => String(sku).replace(/^0+/, '');

/** When an entry was changed last; `between` joins day and time. */
export const changeInWords = ({ DATA, HORA }: IBrigadeEntry, between: string): string =>
  `${dayText(DATA)}${between}${readTime(HORA)?.slice(0, 5) ?? ''}`;
