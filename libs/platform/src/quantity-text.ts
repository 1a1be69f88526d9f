import { readNumber } from './erp-values';
import { readTyped, writeTyped } from './typed-number';

const weight = new Intl.NumberFormat('pt-BR', {
  minimumFractionDigits: 3,
  maximumFractionDigits: 3,
});

/** Three decimals behind a comma: "17,345", "1.234,500". */
export const weightText = (amount: number): string => weight.format(amount);

/** A bare figure as a service tells it: "1,857". Nothing where it tells none. */
export function figureText(value: string | number | null | undefined): string {
  const number = readNumber(value);
  return number === undefined ? '' : writeTyped(number);
}

/** Units in which fractions are the rule. */
const MEASURES = ['KG', 'L', 'LT'];
const isMeasure = (unit = '') => MEASURES.includes(unit.toUpperCase());

/** How a product is counted, as its record tells it. */
interface Counted {
  weightVariable?: boolean | null;
  unit?: string | null;
}

/** By its flag, or by its unit where nobody has set that. */
export const isWeighed = ({ weightVariable, unit }: Counted): boolean =>
  weightVariable ?? isMeasure(unit ?? '');

/**
 * An amount in its unit, as one reads it in Brazil: "17,345 KG", "12 UN". "-" where nobody knows the amount. It may come
 * from a service or from a field.
 */
export function quantityText(
  amount: string | number | null | undefined,
  { weightVariable, unit }: Counted,
): string {
  const number = readTyped(amount?.toString());
  if (number === undefined) return '-';
  // Never with a point: 1.857 pieces would be close to two thousand.
  const text = isWeighed({ weightVariable, unit }) ? weightText(number) : writeTyped(number);
  // In one piece: an amount whose unit stands on the next line is easily read as another.
  return unit ? `${text}\u00a0${unit}` : text;
}
