import secrets from '@mobile/secrets';

/** Whatever a service put there, as a text that can be drawn. */
export const textOf = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

/** Names of one thing beside each other. The ERP may lack one of them. */
export const joinTexts = (...values: unknown[]): string =>
  values.map(textOf).filter(Boolean).join(' ∙ ');

/** A document's number without its leading zeros, however long it is. */
export const wholeNumber = (value: unknown): string => textOf(value).replace(/^0+(?=\d)/, '');

/** Amounts come as numbers or as texts that hold one. */
export const amountOf = (value: unknown): number =>
  textOf(value).trim() ? Number(value) : Number.NaN;

const moneyFormats = new Map<string, Intl.NumberFormat>();

/** Chilean accounts are kept in a unit that the ERP calls otherwise than the rest of the world. */
const CURRENCY_CODES: Record<string, string> = { UF: 'CLF' };

function makeMoneyFormat(locale: string, code: string): Intl.NumberFormat {
  const decimals = { minimumFractionDigits: 2 };
  try {
    const currency = CURRENCY_CODES[code] ?? code;
    return new Intl.NumberFormat(locale, { style: 'currency', currency, ...decimals });
  } catch {
    // No currency that anybody knows.
    return new Intl.NumberFormat(locale, { ...decimals, maximumFractionDigits: 2 });
  }
}

/**
 * An amount as money, or as a plain number when its currency isn't known. Nobody should decide without one: what can't
 * be read stands as it came.
 */
export function currencyApproval(
  value: unknown,
  monetaryCurrency?: unknown,
  localeDate = secrets.BR_LOCALE_DATE,
): string {
  const amount = amountOf(value);
  if (Number.isNaN(amount)) return textOf(value).trim();
  const code = textOf(monetaryCurrency);
  const key = `${localeDate} ${code}`;
  let format = moneyFormats.get(key);
  if (!format) {
    format = makeMoneyFormat(localeDate, code);
    moneyFormats.set(key, format);
  }
  return format.format(amount);
}

export const inReais = (value: unknown): string => currencyApproval(value, 'BRL');

const dateFormats = new Map<string, Intl.DateTimeFormat>();

function dateFormatFor(locale: string): Intl.DateTimeFormat {
  const known = dateFormats.get(locale);
  if (known) return known;
  const format = new Intl.DateTimeFormat(locale, {
    day: '2-digit',
    month: '2-digit',
    year: 'numeric',
  });
  dateFormats.set(locale, format);
  return format;
}

const DATE = /^\d{4}-\d{2}-\d{2}(?<time>.*)$/;

/** The day on which it was here; a date without a time is that day everywhere. Empty when it can't be read. */
export function formatDate(usDate: unknown, localeDate = secrets.BR_LOCALE_DATE): string {
  const text = textOf(usDate);
  const time = DATE.exec(text)?.groups?.time;
  const date = new Date(time === '' ? `${text}T12:00` : text);
  if (time === undefined || Number.isNaN(date.getTime())) return '';
  return dateFormatFor(localeDate).format(date).replaceAll('-', '/').split('/', 3).join('/');
}
