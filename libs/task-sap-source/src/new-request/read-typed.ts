const PRICE = /^(\d{0,5})(?:\.(\d{0,2}))?$/;
const MOST_UNITS = 99_999;

/** The price after a change of its field, as a decimal with a point. What goes beyond 99999.99 is refused. */
export function readPrice(text: string, before: string): string {
  const digits = text.replace(/[^\d.,]/g, '').replace(',', '.');
  // Without whole reais there is no price, whatever follows.
  if (digits.startsWith('.')) return '';
  const parts = PRICE.exec(digits);
  if (!parts) return before;
  const [, whole, cents] = parts;
  return whole && cents ? `${whole}.${cents}` : (whole ?? '');
}

/** The quantity after a change of its field. */
export function readQuantity(text: string, before: number | undefined): number | undefined {
  if (text === '') return undefined;
  const quantity = Number.parseInt(text, 10);
  return quantity <= MOST_UNITS ? quantity : before;
}
