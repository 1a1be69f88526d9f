/** The number that a text begins with. A text without one gives NaN, which goes out as null in JSON. */
export const readNumber = (text: unknown): number => Number.parseFloat(String(text));
