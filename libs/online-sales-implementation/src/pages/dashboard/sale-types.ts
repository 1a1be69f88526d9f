import {
  type InvoiceGroup,
  invoiceTypeColorsGraph,
  invoiceTypeConversion,
} from '@mobile/sales-module';

const SPARE_COLOR = '#FF953B';

/**
 * The slices of the ring, one for each sale type. "Outros" has the spare colour, like every type without a colour of
 * its own. But when all sale types are there, "Venda Centralizada" has that colour, and "Outros" is grey.
 */
export function slicesOf(groups: InvoiceGroup[]) {
  const hasAll = Object.keys(invoiceTypeConversion).every((type) =>
    groups.some(({ name }) => name === type),
  );
  const other = hasAll ? '#585858' : SPARE_COLOR;
  return groups.map(({ name, filteredTotal }) => ({
    value: Math.round(filteredTotal * 100) / 100,
    label: invoiceTypeConversion[name] ?? name,
    color: name === 'other' ? other : (invoiceTypeColorsGraph[name] ?? SPARE_COLOR),
  }));
}
