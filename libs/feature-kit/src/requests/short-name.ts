/** The first two words of a name; services write one that they don't know as null. */
export const shortName = (name?: string | null): string =>
  (name ?? '').trim().split(/\s+/).slice(0, 2).join(' ');
