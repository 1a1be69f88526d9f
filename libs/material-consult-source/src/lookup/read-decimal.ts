/** The decimal number that a service's text begins with; nothing for a text without one. */
export function readDecimal(text: unknown): number | undefined {
  const number = Number.parseFloat(String(text));
  return Number.isNaN(number) ? undefined : number;
}
