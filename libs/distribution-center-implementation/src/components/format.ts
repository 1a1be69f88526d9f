import { roundUp } from '../indicator/figures';

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** By the device's time zone: "05/03/2024 · 09:07". */
export function handleFormatLastUpdated(date: Date, withTime = true): string {
  const day = [twoDigits(date.getDate()), twoDigits(date.getMonth() + 1), date.getFullYear()];
  const time = [twoDigits(date.getHours()), twoDigits(date.getMinutes())];
  return day.join('/') + (withTime ? ` · ${time.join(':')}` : '');
}

/** "05/03/2024 - 07/03/2024"; one day stands alone. */
export const formatPeriod = (days: Date[]): string =>
  days.map((day) => handleFormatLastUpdated(day, false)).join(' - ');

const numberFormat = new Intl.NumberFormat('pt-BR');

/** "1.234,5" */
export const formatNumber = (value: number): string => numberFormat.format(value);
/** "1.235", of 1234.2 */
export const formatRoundedUp = (value: number): string => numberFormat.format(roundUp(value));

/** The ending of a noun, as in "3 Protocolos". */
export const pluralEnding = (count: number): string => (count === 1 ? '' : 's');
