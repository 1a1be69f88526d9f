import dayjs from 'dayjs';

/**
 * Readers for values of the group's services, mostly of the ERP. These services send numbers as numbers or as texts,
 * days as "YYYYMMDD", and zeros if there is no day. If a value is missing, empty or unreadable, the readers give
 * nothing.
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

/**
 * Reads a time of day, "HHmmss", and gives it as "HH:mm:ss". If it comes as a number, its first zeros are missing and
 * are put back.
 */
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

/** Whether two codes are the same. Some services put zeros before a code, others don't. */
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
