/**
 * Stands beside the question whether a new quantity may replace the old one. The two aren't added up: somebody who has
 * found some more must type the sum.
 */
export const quantityChangeText = (before: string, now: string): string =>
  now === before ? `Ela continua em ${now}.` : `Ela passa de ${before} para ${now}.`;
