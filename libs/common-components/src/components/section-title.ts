/**
 * The name of a section as users know it. Each run of letters without accents gets a capital: so "AÇOUGUE" becomes
 * "AçOugue".
 */
export const sectionTitle = (section?: string | null): string =>
  String(section ?? '')
    .toLowerCase()
    .replace(/\b\w/g, (letter) => letter.toUpperCase());
