/** The number that a text begins with; `otherwise` when there is no text, NaN when it has no number. */
export const readDecimal = (text: unknown, otherwise: number): number =>
  text === undefined || text === null ? otherwise : Number.parseFloat(String(text));
