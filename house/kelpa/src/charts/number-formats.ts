/** How the figures of a chart are written. */
export type Formatting = 'currency' | 'percentage' | 'decimal';

const OPTIONS: Record<Formatting, Intl.NumberFormatOptions> = {
  currency: { style: 'currency', currency: 'BRL' },
  percentage: { minimumFractionDigits: 2, maximumFractionDigits: 2 },
  decimal: { maximumFractionDigits: 0 },
};

/** What stands small under a bar, beside its value. */
export const UNITS: Record<Formatting, string> = { currency: 'R$', percentage: '%', decimal: '' };

export function numberFormat(formatting: Formatting, locale: string): (value: number) => string {
  const { format } = new Intl.NumberFormat(locale, OPTIONS[formatting]);
  return formatting === 'percentage' ? (value) => `${format(value)}%` : format;
}
