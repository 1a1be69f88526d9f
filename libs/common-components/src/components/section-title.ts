/** A capital for every run of unaccented letters, so that "AÇOUGUE" is written "AçOugue": users know it so. */
export const sectionTitle = (section?: string | null): string =>
  String(section ?? '')
    .toLowerCase()
    .replace(/\b\w/g, (letter) => letter.toUpperCase());
