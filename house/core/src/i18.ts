type Texts = Record<string, string>;

let locale = 'br';

export function setLocale(code: string): void {
  locale = code;
}

/** A look-up of texts by key in the table of the current locale, read at each call. */
export function i18(tables: Record<string, Texts>) {
  return (key: string, otherwise = ''): string => tables[locale]?.[key] ?? otherwise;
}
