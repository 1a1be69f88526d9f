const PARTICLES = new Set('a com da das de do dos e em na nas no nos o por sem'.split(' '));

/**
 * Writes a name that comes in capitals as people do: "CAFE DO SITIO" becomes "Cafe do Sitio".
 * @param bypass a particle that gets its capital all the same
 */
export function capitalize<Phrase extends string | null | undefined>(
  phrase: Phrase,
  bypass?: string,
): Phrase extends string ? string : Phrase;
export function capitalize(phrase: string | null | undefined, bypass?: string) {
  if (!phrase) return phrase;
  // Some names come from the services as numbers.
  return String(phrase)
    .split(' ')
    .map((word) => {
      const lower = word.toLowerCase();
      if (PARTICLES.has(lower) && lower !== bypass) return lower;
      return lower.charAt(0).toUpperCase() + lower.slice(1);
    })
    .join(' ');
}
