/**
 * Stands beside the question before a quantity takes the place of another. Who has found some more must not take it for
 * a sum.
 */
export const replacedQuantity = (before: string, now: string): string =>
  now === before ? `Ela continua em ${now}.` : `Ela passa de ${before} para ${now}.`;
