/** The stores keep Brasília time, which knows no summer time. */
const BRASILIA_OFFSET_MS = 3 * 60 * 60_000;

/** An instant as the clock on the store's wall shows it, written as if it were UTC: the services expect it so. */
export const toStoreTime = (instant: Date | number): Date =>
  new Date(Number(instant) - BRASILIA_OFFSET_MS);

/** "10/05/2024" and "11:25:30" by the store's clock, wherever the phone is. Both empty without a readable date. */
export function formatStoreTime(date: string | number = ''): { day: string; time: string } {
  const instant = new Date(date).getTime();
  if (Number.isNaN(instant)) return { day: '', time: '' };
  const [day = '', time = ''] = toStoreTime(instant).toISOString().split('T');
  return { day: day.split('-').reverse().join('/'), time: time.slice(0, 8) };
}
