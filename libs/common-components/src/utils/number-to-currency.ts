const formatters = new Map<string, Intl.NumberFormat>();

/** A price in Brazilian form, "R$ 1.234,56". `undefined` gives "-", but null counts as 0. */
export function number2Currency(
  value: number | string | null | undefined,
  currency = 'BRL',
  locale = 'pt-BR',
): string {
  if (value === undefined) return '-';
  const key = `${locale} ${currency}`;
  let formatter = formatters.get(key);
  if (!formatter) {
    formatter = new Intl.NumberFormat(locale, { style: 'currency', currency });
    formatters.set(key, formatter);
  }
  return formatter.format(Number(value));
}
