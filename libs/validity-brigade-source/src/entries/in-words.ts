import type { IBrigadeEntry } from '@mobile/ondra-br-common-components';

/** Without the zeros that the ERP fills it up with. */
export const skuInWords = (sku: string | number): string => String(sku).replace(/^0+/, '');

/** "YYYYMMDD" as "DD/MM/YYYY". */
export const dayInWords = (day: string): string =>
  [day.slice(6, 8), day.slice(4, 6), day.slice(0, 4)].join('/');

/** When an entry was changed last; `between` joins day and time. */
export const changeInWords = ({ DATA, HORA }: IBrigadeEntry, between: string): string =>
  `${dayInWords(DATA)}${between}${HORA.slice(0, 2)}:${HORA.slice(2, 4)}`;
