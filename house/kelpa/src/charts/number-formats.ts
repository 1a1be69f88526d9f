/** How the figures of a chart are written. */
export type Formatting = 'currency' | 'percentage' | 'decimal';

const OPTIONS: Record<Formatting, Intl.NumberFormatOptions> = {
  currency: { style: 'currency', currency: 'BRL' },
  percentage: { minimumFractionDigits: 2, maximumFractionDigits: 2 },
  decimal: { maximumFractionDigits: 0 },
};

export function createFormatter(formatting: Formatting, locale: string): (value: number) => string {
  const { format } = new Intl.NumberFormat(locale, OPTIONS[formatting]);
  return formatting === 'percentage' ? (value) => `${format(value)}%` : format;
}

/** For the lines behind the bars, beside which there is little room: "22 mil" for 22 142. */
export const createShortFormatter = (locale: string): ((value: number) => string) =>
  new Intl.NumberFormat(locale, { notation: 'compact' }).format;
