const STORE_OFFSET = 3 * 3_600_000;
const twoDigits = (number: number) => String(number).padStart(2, '0');

/** The store's wall clock at an instant, written as if it were UTC. */
function storeTime(timestamp?: string): Date | undefined {
  const [minute] = timestamp?.match(/^\d{4}-\d\d-\d\dT\d\d:\d\d/) ?? [];
  const instant = minute ? Date.parse(`${minute}:00Z`) : Number.NaN;
  return Number.isNaN(instant) ? undefined : new Date(instant - STORE_OFFSET);
}

/** When the figures were last brought up to date, and the last whole hour that they hold. */
export function displaysDateAndTime(
  timestamp?: string,
  opening = 'Última atualização em ',
): { lastUpdate: string; closedTime: string; hour: string } {
  const time = storeTime(timestamp);
  if (!time) return { lastUpdate: '', closedTime: '', hour: '' };
  const [date = ''] = time.toISOString().split('T');
  const hour = twoDigits(time.getUTCHours());
  const minutes = twoDigits(time.getUTCMinutes());
  const hourBefore = twoDigits((time.getUTCHours() + 23) % 24);
  return {
    lastUpdate: `${opening}${date.split('-').reverse().join('/')} - ${hour}h ${minutes}min`,
    closedTime: `Comparativo hora fechada - ${hourBefore}h 59min`,
    hour: `${hour}:${minutes}`,
  };
}
