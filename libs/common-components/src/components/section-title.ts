/**
 * Each run of letters without accents gets a capital, so "AÇOUGUE" becomes "AçOugue". That stays: the stores know the
 * names like this.
 */
export const sectionTitle = (section?: string | null): string =>
  String(section ?? '')
    .toLowerCase()
    .replace(/\b\w/g, (letter) => letter.toUpperCase());
