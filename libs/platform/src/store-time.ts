/** The stores keep Brasília time, which knows no summer time. */
const BRASILIA_OFFSET_MS = 3 * 60 * 60_000;

/**
 * Shifts an instant so that its UTC fields show the store's clock: the services want the store's time, written as if it
 * were UTC.
 */
export const toStoreTime = (instant: Date | number): Date =>
  new Date(Number(instant) - BRASILIA_OFFSET_MS);

/** "10/05/2024" and "11:25:30" by the store's clock, wherever the phone is. Both empty without a readable date. */
export function formatStoreTime(date: string | number = ''): { day: string; time: string } {
  const instant = new Date(date).getTime();
  if (Number.isNaN(instant)) return { day: '', time: '' };
  const [day = '', time = ''] = toStoreTime(instant).toISOString().split('T');
  return { day: day.split('-').reverse().join('/'), time: time.slice(0, 8) };
}
