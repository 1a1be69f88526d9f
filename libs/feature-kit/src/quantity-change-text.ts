/**
 * The text beside the question whether a new quantity may take the place of the old one. The new quantity isn't added to
 * the old one: somebody who has found some more must type the sum.
 */
export const quantityChangeText = (before: string, now: string): string =>
  now === before ? `Ela continua em ${now}.` : `Ela passa de ${before} para ${now}.`;
