import {
  aggregateInvoiceSales,
  formatPercent,
  type InvoiceEntry,
  type InvoiceGroup,
  invoiceTypeConversion,
  orderSortedSales,
  percentOf,
  roundToTwoDecimals,
  totalsFormatter,
} from '@mobile/sales-module';

/**
 * The chips above the cards: which figure of each sale type the cards show. "Vendas" is the chosen measure. A `figure`
 * is an index into this list.
 */
export const cardFigures = ['Participação', 'Margem', 'Vendas'] as const;
const MARGIN = 1;
const SALES = 2;

/** Where sale types stand that have no position of their own. */
const LAST_POSITION = 6;

const sum = (invoices: InvoiceEntry[], key: 'mass' | 'net') =>
  invoices.reduce((total, invoice) => total + (invoice[key] ?? 0), 0);

/**
 * A card for each sale type with the chosen `figure`, and below it that of each entry, whose `current` is its value of
 * the measure.
 */
export function shareCards(data: InvoiceEntry[] = [], measure: number, figure: number) {
  const groups = aggregateInvoiceSales({ data, filter: measure });
  const total = groups.reduce((all, { filteredTotal }) => all + filteredTotal, 0);
  const formatTotal = totalsFormatter(measure);

  const describe = (value: number, invoices: InvoiceEntry[]) => {
    // Users know a margin as "12.50%", and a share as "12.5%".
    if (figure === MARGIN)
      return formatPercent(percentOf(sum(invoices, 'mass'), sum(invoices, 'net')));
    return figure === SALES
      ? formatTotal(value)
      : `${roundToTwoDecimals(percentOf(value, total))}%`;
  };

  return groups.sort(byPosition).map(({ name, invoices, filteredTotal }) => ({
    title: invoiceTypeConversion[name] ?? name,
    progress: roundToTwoDecimals(percentOf(filteredTotal, total)),
    progressDescription: describe(filteredTotal, invoices),
    // A margin is no part of the whole that a bar could show.
    hideProgressBar: figure === MARGIN,
    items: invoices.map((invoice) => ({
      text: invoice.invoice_description ?? '',
      progress: roundToTwoDecimals(percentOf(invoice.current, total)),
      description: describe(invoice.current, [invoice]),
    })),
  }));
}

const positionOf = ({ name }: InvoiceGroup) => orderSortedSales[name] ?? LAST_POSITION;
const byPosition = (a: InvoiceGroup, b: InvoiceGroup) => positionOf(a) - positionOf(b);
