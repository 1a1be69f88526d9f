import dayjs from 'dayjs';

/**
 * Readers for the values of the group's services, the ERP first of all. These write numbers as numbers or as text, days
 * as "YYYYMMDD", and zeros for a missing day. A value that is missing, empty or unreadable gives nothing here, never a
 * 0 or a made-up day.
 */

/** The number that a value begins with. A point is the decimal mark, and nothing else is. */
export function readNumber(value: unknown): number | undefined {
  const number = Number.parseFloat(String(value ?? ''));
  return Number.isFinite(number) ? number : undefined;
}

/** A day as "YYYY-MM-DD". */
export function readDay(value: unknown): string | undefined {
  const [, year, month, day] = /^(\d{4})-?(\d{2})-?(\d{2})/.exec(String(value ?? '')) ?? [];
  const text = `${year}-${month}-${day}`;
  return Number(year) > 0 && !Number.isNaN(Date.parse(text)) ? text : undefined;
}

/** Whether there is a day, readable or not. */
export const hasDay = (value: unknown): boolean => /[^0-]/.test(String(value ?? ''));

/** A time of day as "HH:mm:ss", written "HHmmss". One that came as a number has lost the zeros before it. */
export function readTime(value: unknown): string | undefined {
  const text = typeof value === 'number' ? String(value).padStart(6, '0') : String(value ?? '');
  const [, hours, minutes, seconds] = /^(\d{2}):?(\d{2}):?(\d{2})$/.exec(text) ?? [];
  return hours && `${hours}:${minutes}:${seconds}`;
}

/** A day as people read it: "DD/MM/YYYY". */
export const dayText = (value: unknown, missing = ''): string =>
  readDay(value)?.split('-').reverse().join('/') ?? missing;

/** A day of this device's calendar as the ERP writes it: "YYYYMMDD". */
export const erpDay = (day: Date): string => dayjs(day).format('YYYYMMDD');

/** Whether both are one code. Some services fill codes up with zeros in front, others don't. */
export const isSameCode = (one: unknown, other: unknown): boolean => {
  const [a, b] = [one, other].map((code) => String(code ?? '').replace(/^0+/, ''));
  return a !== '' && a === b;
};

/**
 * Whether a service has kept a value as it was sent, though it may write a number as a text, and null for what is
 * missing.
 */
export function isSameValue(sent: unknown, kept: unknown): boolean {
  if (typeof sent === 'number' || typeof kept === 'number') {
    return readNumber(sent) === readNumber(kept);
  }
  return JSON.stringify(sent ?? null) === JSON.stringify(kept ?? null);
}
