const STORE_OFFSET = 3 * 60 * 60_000;
const LENGTHS = { day: 10, minute: 16, second: 19 };

/** When something was asked for, as "10/05/2024 11:25" in the store; a date that can't be read leaves its place empty. */
export function requestTime(date: string | undefined, upTo: keyof typeof LENGTHS): string {
  const time = Date.parse(date ?? '') - STORE_OFFSET;
  if (Number.isNaN(time)) return '';
  const [day = '', hours = ''] = new Date(time).toISOString().slice(0, LENGTHS[upTo]).split('T');
  return `${day.split('-').reverse().join('/')} ${hours}`.trim();
}
