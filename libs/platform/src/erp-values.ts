import dayjs from 'dayjs';

/**
 * Readers for values of the group's services, mostly of the ERP. Numbers come as numbers or as texts, days as
 * "YYYYMMDD", and zeros if there is no day. For a missing, empty or unreadable value, the readers give nothing.
 */

/** Reads the number at the beginning of a value. Only a point counts as the decimal mark. */
export function parseNumber(value: unknown): number | undefined {
  const number = Number.parseFloat(String(value ?? ''));
  return Number.isFinite(number) ? number : undefined;
}

/** A day as "YYYY-MM-DD". */
export function parseDay(value: unknown): string | undefined {
  const [, year, month, day] = /^(\d{4})-?(\d{2})-?(\d{2})/.exec(String(value ?? '')) ?? [];
  const text = `${year}-${month}-${day}`;
  return Number(year) > 0 && !Number.isNaN(Date.parse(text)) ? text : undefined;
}

/** Whether there is a day, readable or not. */
export const isDayGiven = (value: unknown): boolean => /[^0-]/.test(String(value ?? ''));

/** Turns "HHmmss" into "HH:mm:ss". A time that comes as a number has lost its first zeros, which are put back. */
export function parseTime(value: unknown): string | undefined {
  const text = typeof value === 'number' ? String(value).padStart(6, '0') : String(value ?? '');
  const [, hours, minutes, seconds] = /^(\d{2}):?(\d{2}):?(\d{2})$/.exec(text) ?? [];
  return hours && `${hours}:${minutes}:${seconds}`;
}

/** A day as people read it: "DD/MM/YYYY". */
export const formatDay = (value: unknown, missing = ''): string =>
  parseDay(value)?.split('-').reverse().join('/') ?? missing;

/** A day of this device's calendar as the ERP writes it: "YYYYMMDD". */
export const formatErpDay = (day: Date): string => dayjs(day).format('YYYYMMDD');

/** A product's number as the ERP writes it: with zeros before it, 18 digits in all. */
export const formatErpSku = (sku: string | number): string => String(sku).padStart(18, '0');

/** Some services put zeros before a code, others don't. */
export const isSameCode = (one: unknown, other: unknown): boolean => {
  const [a, b] = [one, other].map((code) => String(code ?? '').replace(/^0+/, ''));
  return a !== '' && a === b;
};

/**
 * Whether a service has kept a value as it was sent. It may have turned a number into a text, or a missing value into
 * null.
 */
export function isSameValue(sent: unknown, kept: unknown): boolean {
  if (typeof sent === 'number' || typeof kept === 'number') {
    return parseNumber(sent) === parseNumber(kept);
  }
  return JSON.stringify(sent ?? null) === JSON.stringify(kept ?? null);
}
