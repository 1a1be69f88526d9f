/** The first two words of a name. */
export const shortName = (name = ''): string => name.trim().split(/\s+/).slice(0, 2).join(' ');
