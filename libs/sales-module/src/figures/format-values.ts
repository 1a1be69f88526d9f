import { measureByCode } from './measures';

const currencyFormat = new Intl.NumberFormat('pt-BR', {
  style: 'currency',
  currency: 'BRL',
  minimumFractionDigits: 2,
  maximumFractionDigits: 2,
});
const numberFormat = new Intl.NumberFormat('pt-BR');

const isAbsent = (value: unknown) => value === undefined || value === null;

/** "R$ 1.234,50" */
export const formatMoney = (value?: number | null): string =>
  isAbsent(value) ? '' : currencyFormat.format(value as number);

/** "1.234,5" */
export const formatNumber = (value?: number | null): string =>
  isAbsent(value) ? '' : numberFormat.format(value as number);

/** "1.234". Decimals are cut off, not rounded. */
export function formatDecimal(number?: number | null): string {
  if (typeof number !== 'number' || Number.isNaN(number)) return '-';
  const [whole = ''] = String(number).split('.');
  return whole.replace(/\B(?=(\d{3})+(?!\d))/g, '.');
}

export const formatPercent = (value: number) => `${value.toFixed(2)}%`;

const FORMATTERS = { money: formatMoney, count: formatDecimal, percent: formatPercent } as const;

/** "-" for none and for 0. */
export const formatValue = (value: number | undefined, measure?: number): string =>
  value ? FORMATTERS[measureByCode(measure)?.unit ?? 'money'](value) : '-';

/** The format for sums of a measure. Those of a margin are its mass, in reais. */
export const totalsFormatter = (measure?: number) =>
  measureByCode(measure)?.unit === 'count' ? formatNumber : formatMoney;

/** The amount in a formatted figure, without its sign: "R$ 1.234,56" and "-12.50%" alike. */
export function parseAmount(text: string): number {
  const digits = text.replace(/[^\d.,]/g, '');
  // Percentages are written with a decimal point, amounts with a comma.
  const isEnglish = text.includes('%');
  return Number(isEnglish ? digits : digits.replaceAll('.', '').replace(',', '.'));
}
