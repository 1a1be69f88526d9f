import { measureByCode } from './measures';

const currencyFormat = new Intl.NumberFormat('pt-BR', {
  style: 'currency',
  currency: 'BRL',
  minimumFractionDigits: 2,
  maximumFractionDigits: 2,
});
const numberFormat = new Intl.NumberFormat('pt-BR');

const isAbsent = (value: unknown) => value === undefined || value === null;

/** Formats an amount: "R$ 1.234,50". The name sounds like a question, but other apps know the function by it. */
export const isCurrency = (value?: number | null): string =>
  isAbsent(value) ? '' : currencyFormat.format(value as number);

/** Formats a number: "1.234,5". Other apps know this function, too, by its name. */
export const isThousands = (value?: number | null): string =>
  isAbsent(value) ? '' : numberFormat.format(value as number);

/** "1.234". Decimals are cut off, not rounded. */
export function formatDecimal(number?: number | null): string {
  if (typeof number !== 'number' || Number.isNaN(number)) return '-';
  const [whole = ''] = String(number).split('.');
  return whole.replace(/\B(?=(\d{3})+(?!\d))/g, '.');
}

export const formatPercent = (value: number) => `${value.toFixed(2)}%`;

const FORMATTERS = { money: isCurrency, count: formatDecimal, percent: formatPercent } as const;

/** Formats a figure by its measure; "-" for none and for 0. */
export const formatValue = (value: number | undefined, filter?: number): string =>
  value ? FORMATTERS[measureByCode(filter)?.unit ?? 'money'](value) : '-';

/** The format for sums of a measure: counts in full, anything else as money. */
export const totalsFormatter = (filter?: number) =>
  measureByCode(filter)?.unit === 'count' ? isThousands : isCurrency;

/** The amount in a formatted figure, without its sign: "R$ 1.234,56" and "-12.50%" alike. */
export function parseAmount(text: string): number {
  const digits = text.replace(/[^\d.,]/g, '');
  // Percentages are written with a decimal point, amounts with a comma.
  const isEnglish = text.includes('%');
  return Number(isEnglish ? digits : digits.replaceAll('.', '').replace(',', '.'));
}
