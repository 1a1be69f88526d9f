import { measureOf } from './measures';

const money = new Intl.NumberFormat('pt-BR', {
  style: 'currency',
  currency: 'BRL',
  minimumFractionDigits: 2,
  maximumFractionDigits: 2,
});
const plain = new Intl.NumberFormat('pt-BR');

const isAbsent = (value: unknown) => value === undefined || value === null;

/** Writes an amount: "R$ 1.234,50". The name sounds like a question, but other apps know the function by it. */
export const isCurrency = (value?: number | null): string =>
  isAbsent(value) ? '' : money.format(value as number);

/** Writes a number: "1.234,5". */
export const isThousands = (value?: number | null): string =>
  isAbsent(value) ? '' : plain.format(value as number);

/** "1.234". Decimals are cut off, not rounded. */
export function formatDecimal(number?: number | null): string {
  if (typeof number !== 'number' || Number.isNaN(number)) return '-';
  const [whole = ''] = String(number).split('.');
  return whole.replace(/\B(?=(\d{3})+(?!\d))/g, '.');
}

export const percent = (value: number) => `${value.toFixed(2)}%`;

const WRITTEN = { money: isCurrency, count: formatDecimal, percent } as const;

/** A figure as its measure is written; "-" for none and for 0. */
export const formatValue = (value: number | undefined, filter?: number): string =>
  value ? WRITTEN[measureOf(filter)?.unit ?? 'money'](value) : '-';

/** How sums of a measure are written: counts in full, anything else as money. */
export const formatOfMeasure = (filter?: number) =>
  measureOf(filter)?.unit === 'count' ? isThousands : isCurrency;

/** The amount in a written figure, without its sign: "R$ 1.234,56" and "-12.50%" alike. */
export function amountIn(text: string): number {
  const digits = text.replace(/[^\d.,]/g, '');
  // Percentages are written with a decimal point, amounts with a comma.
  const isEnglish = text.includes('%');
  return Number(isEnglish ? digits : digits.replaceAll('.', '').replace(',', '.'));
}
