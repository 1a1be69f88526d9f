import { withoutInvisibleCharacters } from './invisible-characters';

/** A typed code without blanks: people type and paste codes in groups, as they are printed. */
export const normalizeCode = (text: string): string =>
  withoutInvisibleCharacters(text).replace(/\s/g, '');

/** The supplier's CNPJ, from the seventh place on, may hold letters before its two check digits. */
const ACCESS_KEY = /^\d{6}[\dA-Z]{12}\d{26}$/i;

/** Whether a normalized code can be an invoice's access key. */
export const isAccessKey = (code: string): boolean => ACCESS_KEY.test(code);

/**
 * Invoices print their number as "000.088.431", and are known by 88431. Their only bar code is the access key, which
 * holds the number in its places 26 to 34.
 */
export function normalizeInvoiceNumber(text: string): string {
  const code = normalizeCode(text).replaceAll('.', '');
  const number = isAccessKey(code) ? code.slice(25, 34) : code;
  return number.replace(/^0+(?=\d)/, '');
}
