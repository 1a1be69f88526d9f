import {
  type InvoiceGroup,
  invoiceTypeColorsGraph,
  invoiceTypeConversion,
  roundToTwoDecimals,
} from '@mobile/sales-module';

const SPARE_COLOR = '#FF953B';

/**
 * The slices of the ring, one for each sale type. Types without a colour of their own have the spare one, and so does
 * "Outros". It is also that of "Venda Centralizada": when all sale types are there, "Outros" is grey.
 */
export function slicesOf(groups: InvoiceGroup[]) {
  const hasAll = Object.keys(invoiceTypeConversion).every((type) =>
    groups.some(({ name }) => name === type),
  );
  const other = hasAll ? '#585858' : SPARE_COLOR;
  return groups.map(({ name, filteredTotal: total }) => ({
    value: roundToTwoDecimals(total),
    label: invoiceTypeConversion[name] ?? name,
    color: name === 'other' ? other : (invoiceTypeColorsGraph[name] ?? SPARE_COLOR),
  }));
}
