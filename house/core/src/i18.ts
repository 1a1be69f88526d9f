type Texts = Record<string, string>;

/** A country's code, as the tables of texts have it. */
let locale = 'br';

export function setLocale(code: string): void {
  locale = code;
}

/** Gives a function that finds a text by its key, in the table of the locale that is set when it is called. */
export function i18(tables: Record<string, Texts>) {
  return (key: string, otherwise = ''): string => tables[locale]?.[key] ?? otherwise;
}
