/**
 * Cleans what is typed into a quantity field, at every change. For modules that are built elsewhere: this app's fields
 * are `NumberField`.
 */
export function formatInputNumber(value: string, isWeightVariable?: boolean): string {
  const typed = value
    .replace(/^\D+/, '')
    .replace(/^00.*/, '0')
    .replace(/^0(?=[^,.])/, '');
  if (!isWeightVariable) return typed && String(Number.parseInt(typed, 10));
  const weight = typed.replace(/[^\d,.]/g, '');
  const lastComma = weight.lastIndexOf(',');
  return weight.indexOf(',') === lastComma
    ? weight
    : weight.slice(0, lastComma) + weight.slice(lastComma + 1);
}
