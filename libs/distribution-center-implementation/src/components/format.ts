const twoDigits = (value: number) => String(value).padStart(2, '0');

/** The device's own day and time: "05/03/2024 · 09:07". */
export function handleFormatLastUpdated(date: Date, withTime = true): string {
  const day = [twoDigits(date.getDate()), twoDigits(date.getMonth() + 1), date.getFullYear()];
  const time = [twoDigits(date.getHours()), twoDigits(date.getMinutes())];
  return day.join('/') + (withTime ? ` · ${time.join(':')}` : '');
}

/** "05/03/2024 - 07/03/2024"; one day stands alone. */
export const periodText = (days: Date[]): string =>
  days.map((day) => handleFormatLastUpdated(day, false)).join(' - ');

const plain = new Intl.NumberFormat('pt-BR');
const cents = new Intl.NumberFormat('pt-BR', {
  minimumFractionDigits: 2,
  maximumFractionDigits: 2,
});

/** "1.234,5" */
export const grouped = (value: number): string => plain.format(value);
/** "R$ 1.234,50" */
export const money = (value: number): string => `R$ ${cents.format(value)}`;

/** A sum of decimals may end a hair above a whole number, which is that number and not the next one. */
export const roundUp = (value: number): number => Math.ceil(Math.round(value * 1e6) / 1e6) || 0;
/** "1.235", of 1234.2 */
export const wholeUp = (value: number): string => plain.format(roundUp(value));
/** To two decimals, as it is written; a half goes up. */
export const toHundredths = (value: number): number => Number(value.toFixed(2));

/** A figure as a service writes it. What can't be read counts as nothing, so that it spoils no sum. */
export const figure = (value: unknown): number => {
  const read = typeof value === 'number' ? value : Number.parseFloat(String(value));
  return Number.isFinite(read) ? read : 0;
};

/** A share of nothing is none. */
export function percentOf(part: number, whole: number): number {
  const percent = (part * 100) / whole;
  return Number.isFinite(percent) ? percent : 0;
}

export const plural = (count: number): string => (count === 1 ? '' : 's');
