import { formatStoreTime } from '@mobile/platform';

/** How many characters of "11:25:30" are shown. */
const TIME_LENGTHS = { day: 0, minute: 5, second: 8 };

/**
 * When something was asked for, by the store's clock: "10/05/2024 11:25" up to the minute. Empty for a date that can't
 * be read.
 */
export function formatRequestTime(
  date: string | null | undefined,
  upTo: keyof typeof TIME_LENGTHS,
): string {
  const { day, time } = formatStoreTime(date ?? '');
  return `${day} ${time.slice(0, TIME_LENGTHS[upTo])}`.trim();
}
