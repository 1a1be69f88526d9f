import { storeTime } from '@mobile/platform';

const LENGTHS = { day: 0, minute: 5, second: 8 };

/** When something was asked for, as "10/05/2024 11:25" in the store; a date that can't be read leaves its place empty. */
export function requestTime(date: string | null | undefined, upTo: keyof typeof LENGTHS): string {
  const { day, time } = storeTime(date ?? '');
  return `${day} ${time.slice(0, LENGTHS[upTo])}`.trim();
}
