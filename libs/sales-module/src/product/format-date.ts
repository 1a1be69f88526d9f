import dayjs from 'dayjs';
import 'dayjs/locale/pt-br';

type DateValue = Date | string | number;

/** A product's dates: 0 reads the clock of Greenwich, anything else that of the north-east. */
export function formatDate(
  date: DateValue | undefined | null,
  pattern = 'DD/MM/YY',
  zone = 0,
  locale = 'pt-BR',
): string {
  if (!date) return '';
  const time = new Date(date);
  if (Number.isNaN(time.getTime())) return '';
  const timeZone = zone === 0 ? 'Etc/GMT' : 'America/Maceio';
  const twoDigits = '2-digit';
  const day = time.toLocaleDateString(locale, {
    timeZone,
    day: twoDigits,
    month: twoDigits,
    year: 'numeric',
  });
  const hour = time.toLocaleTimeString(locale, { timeZone, hour: twoDigits, minute: twoDigits });
  const shortDay = day
    .replaceAll('-', '/')
    .split('/')
    .map((part, place) => (place === 2 ? part.slice(2) : part))
    .join('/');
  const patterns: Partial<Record<string, string>> = {
    'DD/MM/YYYY': day,
    'DD/MM/YYYY HH:MM': `${day} ∙ ${hour}`,
    'DD/MM/YY': shortDay,
    'DD/MM/YY HH:MM': `${shortDay} ∙ ${hour}`,
    'ddd DD MMM. YYYY · HH:mm': dayjs(time).locale('pt-br').format('ddd DD MMM. YYYY · HH:mm'),
    'HH:MM': hour,
  };
  return patterns[pattern] ?? '';
}

/** Weighed quantities have three decimals. */
export const float2weight = (value: number, isWeighed?: boolean): string =>
  isWeighed
    ? value.toLocaleString('pt-BR', { minimumFractionDigits: 3, maximumFractionDigits: 3 })
    : String(value);
