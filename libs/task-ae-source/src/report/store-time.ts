const STORE_OFFSET = 3 * 60 * 60_000;

/** Day and time of day by the store's clock, wherever the report is made. Both empty without a readable date. */
export function storeTime(date?: string): { day: string; time: string } {
  const instant = Date.parse(date ?? '');
  if (Number.isNaN(instant)) return { day: '', time: '' };
  const [day = '', time = ''] = new Date(instant - STORE_OFFSET).toISOString().split('T');
  return { day: day.split('-').reverse().join('/'), time: time.slice(0, 8) };
}
