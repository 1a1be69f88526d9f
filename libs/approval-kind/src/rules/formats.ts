import secrets from '@mobile/secrets';

/** Empty unless the value is a text or a number. */
export const textOf = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

/** Joins names of one thing, such as "Ícaro Dantas ∙ 5693". The ERP may lack one. */
export const joinTexts = (...values: unknown[]): string =>
  values.map(textOf).filter(Boolean).join(' ∙ ');

/** Works on the text, which may be too long for a number. */
export const dropLeadingZeros = (value: unknown): string => textOf(value).replace(/^0+(?=\d)/, '');

/** NaN if there is no amount to read. */
export const amountOf = (value: unknown): number =>
  textOf(value).trim() ? Number(value) : Number.NaN;

const moneyFormats = new Map<string, Intl.NumberFormat>();

/** The ERP has its own code for Chile's unit of account. */
const CURRENCY_CODES: Record<string, string> = { UF: 'CLF' };

function makeMoneyFormat(locale: string, code: string): Intl.NumberFormat {
  const decimals = { minimumFractionDigits: 2 };
  try {
    const currency = CURRENCY_CODES[code] ?? code;
    return new Intl.NumberFormat(locale, { style: 'currency', currency, ...decimals });
  } catch {
    // `Intl` doesn't know the currency.
    return new Intl.NumberFormat(locale, { ...decimals, maximumFractionDigits: 2 });
  }
}

/**
 * Formats an amount as money, or as a plain number if its currency is unknown. An unreadable amount is shown as it
 * came, since nobody should decide without seeing one.
 * @param localeDate such as "pt-BR"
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

export const formatReais = (value: unknown): string => currencyApproval(value, 'BRL');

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

/**
 * The day of an instant by this device's calendar. A date without a time is that day everywhere. Empty for all else.
 * @param usDate an ISO text, such as "2026-03-31" or "2026-03-31T09:30:00Z"
 */
export function formatDate(usDate: unknown, localeDate = secrets.BR_LOCALE_DATE): string {
  const text = textOf(usDate);
  const time = DATE.exec(text)?.groups?.time;
  const date = new Date(time === '' ? `${text}T12:00` : text);
  if (time === undefined || Number.isNaN(date.getTime())) return '';
  // Slashes stand between the parts, whatever the locale writes.
  return dateFormatFor(localeDate).format(date).replaceAll('-', '/');
}
