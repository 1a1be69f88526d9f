import { parseNumber } from './erp-values';
import { formatTypedNumber, parseTypedNumber } from './typed-number';

const weight = new Intl.NumberFormat('pt-BR', {
  minimumFractionDigits: 3,
  maximumFractionDigits: 3,
});

/** Three decimals behind a comma: "17,345", "1.234,500". */
export const formatWeight = (amount: number): string => weight.format(amount);

/** A figure of a service without its unit, such as "1,857". Empty if the service gives none. */
export function formatFigure(value: string | number | null | undefined): string {
  const number = parseNumber(value);
  return number === undefined ? '' : formatTypedNumber(number);
}

/** Units in which fractions are the rule. */
const MEASURES = ['KG', 'L', 'LT'];
const isMeasure = (unit = '') => MEASURES.includes(unit.toUpperCase());

/** How a product is counted, as its record tells it. */
interface Counted {
  weightVariable?: boolean | null;
  unit?: string | null;
}

/** If the product's record doesn't say so, the unit decides. */
export const isWeighed = ({ weightVariable, unit }: Counted): boolean =>
  weightVariable ?? isMeasure(unit ?? '');

/**
 * An amount with its unit, such as "17,345 KG" or "12 UN". An unknown amount is "-".
 * @param amount of a service, with a point before decimals, or as typed, with a comma
 */
export function formatQuantity(
  amount: string | number | null | undefined,
  { weightVariable, unit }: Counted,
): string {
  const number = parseTypedNumber(amount?.toString());
  if (number === undefined) return '-';
  // Pieces have a comma, never a point: 1.857 pieces would be read as almost two thousand.
  const text = isWeighed({ weightVariable, unit })
    ? formatWeight(number)
    : formatTypedNumber(number);
  // The blank doesn't break, so that amount and unit stay on one line.
  return unit ? `${text}\u00a0${unit}` : text;
}
