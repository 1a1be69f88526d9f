import dayjs from 'dayjs';
import 'dayjs/locale/pt-br';

/** For the `timeZone` of `formatDate`, where every number but 0 (UTC) means this zone. */
export const BRASILIA_TIME = -3;

/** Always in the device's own time zone. */
const WEEKDAY_PATTERN = 'ddd DD MMM. YYYY · HH:mm';

type Parts = Record<'day' | 'month' | 'year' | 'hour' | 'minute', string>;

/** The group's own names for them: the "MM" after the hours are the minutes. */
const patterns: Record<string, (parts: Parts) => string> = {
  'DD/MM/YYYY': ({ day, month, year }) => `${day}/${month}/${year}`,
  'DD/MM/YYYY HH:MM': ({ day, month, year, hour, minute }) =>
    `${day}/${month}/${year} ∙ ${hour}:${minute}`,
  'DD/MM/YY': ({ day, month, year }) => `${day}/${month}/${year.slice(2)}`,
  'DD/MM': ({ day, month }) => `${day}/${month}`,
  'DD/MM/YY HH:MM': ({ day, month, year, hour, minute }) =>
    `${day}/${month}/${year.slice(2)} ∙ ${hour}:${minute}`,
  'HH:MM': ({ hour, minute }) => `${hour}:${minute}`,
};

const formatters = new Map<string, Intl.DateTimeFormat>();

/** Formatters are kept: making one takes longer than rendering a row. */
function formatterFor(locale: string, timeZone: string): Intl.DateTimeFormat {
  const key = `${locale} ${timeZone}`;
  const known = formatters.get(key);
  if (known) return known;
  const made = new Intl.DateTimeFormat(locale, {
    timeZone,
    day: '2-digit',
    month: '2-digit',
    year: 'numeric',
    hour: '2-digit',
    minute: '2-digit',
    hourCycle: 'h23',
  });
  formatters.set(key, made);
  return made;
}

/**
 * Writes a date in UTC, or in `BRASILIA_TIME`; with `WEEKDAY_PATTERN`, `timeZone` has no effect. A date without a time
 * of day needs no zone.
 * Throws for a date that can't be read: screens use `formatDateOrEmpty`.
 * @param value an ISO text, milliseconds or a `Date`
 * @param pattern a name in `patterns`, or `WEEKDAY_PATTERN`. Any other gives an empty text
 * @param locale has no effect for European languages
 */
export function formatDate(
  value: string | number | Date | null | undefined,
  pattern = 'DD/MM/YY',
  timeZone = 0,
  locale = 'pt-BR',
): string {
  if (!value) return '';
  const date = new Date(value);
  if (Number.isNaN(date.getTime())) throw new RangeError('Not a date');
  if (pattern === WEEKDAY_PATTERN) return dayjs(date).locale('pt-br').format(pattern);
  const write = patterns[pattern];
  if (!write) return '';
  // Maceió has Brasília time, without the summer time that Brasília had until 2019.
  const zone = timeZone === 0 ? 'UTC' : 'America/Maceio';
  const parts = formatterFor(locale, zone).formatToParts(date);
  return write(Object.fromEntries(parts.map(({ type, value }) => [type, value])) as Parts);
}

/** As `formatDate`, but a date that can't be read gives an empty text. */
export function formatDateOrEmpty(...args: Parameters<typeof formatDate>): string {
  try {
    return formatDate(...args);
  } catch {
    return '';
  }
}
