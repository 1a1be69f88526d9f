import { formatStoreTime } from '@mobile/platform';

/** An instant as the store's clock shows it. */
export function storeTimeParts(instant: number): { date: string; hour: string; minutes: string } {
  const { day: date, time } = formatStoreTime(instant);
  const [hour = '', minutes = ''] = time.split(':');
  return { date, hour, minutes };
}

/** Texts on when the figures were last updated, and on the last whole hour, up to which years are compared. */
export function lastUpdateTexts(timestamp?: string): {
  lastUpdate: string;
  closedTime: string;
  hour: string;
} {
  // UTC, with or without a "Z".
  const [utcMinute] = timestamp?.match(/^\d{4}-\d\d-\d\dT\d\d:\d\d/) ?? [];
  const instant = utcMinute ? Date.parse(`${utcMinute}:00Z`) : Number.NaN;
  if (Number.isNaN(instant)) return { lastUpdate: '', closedTime: '', hour: '' };
  const { date, hour, minutes } = storeTimeParts(instant);
  const hourBefore = String((Number(hour) + 23) % 24).padStart(2, '0');
  return {
    lastUpdate: `Última atualização em ${date} - ${hour}h ${minutes}min`,
    closedTime: `Comparativo hora fechada - ${hourBefore}h 59min`,
    hour: `${hour}:${minutes}`,
  };
}
