import { withoutMarks } from './marks-without-width';

/** Codes are typed and pasted in groups, as they are printed. None has a blank. */
export const tidyCode = (text: string): string => withoutMarks(text).replace(/\s/g, '');

/** Invoices print their number as "000.088.431", and are known by 88431. */
export const tidyInvoiceNumber = (text: string): string =>
  tidyCode(text)
    .replaceAll('.', '')
    .replace(/^0+(?=\d)/, '');
