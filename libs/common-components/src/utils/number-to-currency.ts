const formatters = new Map<string, Intl.NumberFormat>();

export function number2Currency(
  value: number | string | null | undefined,
  monetaryCurrency = 'BRL',
  localeDate = 'pt-BR',
): string {
  if (value === undefined) return '-';
  const key = `${localeDate} ${monetaryCurrency}`;
  let formatter = formatters.get(key);
  if (!formatter) {
    formatter = new Intl.NumberFormat(localeDate, {
      style: 'currency',
      currency: monetaryCurrency,
    });
    formatters.set(key, formatter);
  }
  return formatter.format(Number(value));
}
