/** The first two words of a name. Services give null for a name that they don't know. */
export const shortPersonName = (name?: string | null): string =>
  (name ?? '').trim().split(/\s+/).slice(0, 2).join(' ');
