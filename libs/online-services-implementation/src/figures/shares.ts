import { withoutAccents } from '@mobile/platform';
import {
  formatDecimal,
  formatMoney,
  formatTitle,
  percentOf,
  roundToTwoDecimals,
  invoiceTypeConversion as shownNames,
} from '@mobile/sales-module';
import { aggregateInvoiceServices, getTotal, type ServiceRow } from './service-rows';

/** The colours of the services, by `plainName`. */
const COLORS: Partial<Record<string, string>> = {
  combo: '#FF953B',
  cdf: '#F15DDB',
  danosacidentais: '#B8B8B8',
  garantiaestendida: '#11A279',
  furtoeroubo: '#EB4849',
  garantiaestendidaoxidacao: '#4A96FF',
};
const OTHER_COLOR = '#7D7D7D';

/** A name in small letters, without blanks, accents and its first "+". */
const plainName = (name: string) =>
  withoutAccents(name).toLowerCase().replace(/\s+/g, '').replace('+', '');

/** The slices of the dashboard's ring, one for each service. */
export const slicesOf = (rows: ServiceRow[]) =>
  aggregateInvoiceServices({ data: rows }).map(({ name, filteredTotal: gross }) => ({
    value: roundToTwoDecimals(gross),
    color: COLORS[plainName(name)] ?? OTHER_COLOR,
    label: shownNames[name] ?? name,
  }));

/** How many reais of services were sold for every hundred reais of products, whose total is in the first, newest row. */
export function penetrationRate(rows: ServiceRow[]): string {
  const rate = percentOf(getTotal({ list: rows, prop: 'gross' }), rows[0]?.total_gross);
  return rows.length ? `${rate.toFixed(1)}%` : '0%';
}

/** The chips above the cards: which figure of each service the cards show. A `figure` is an index into this list. */
export const cardFigures = ['Venda Bruta', 'Qntd. de serviço', 'Taxa de penetração'] as const;
const GROSS = 0;
const QUANTITY = 1;

/** A card for each service with the chosen figure. The service that sold for most comes first, whatever is shown. */
export function serviceCards(rows: ServiceRow[], figure: number) {
  const groups = aggregateInvoiceServices({ data: rows });
  const total = groups.reduce((sum, { filteredTotal: gross }) => sum + gross, 0);
  const describe = (invoices: ServiceRow[], gross: number) => {
    if (figure === GROSS) return formatMoney(gross);
    if (figure === QUANTITY) {
      // One row without a number leaves the sum unknown.
      return formatDecimal(invoices.reduce((sum, row) => sum + (row.qtdy_items ?? Number.NaN), 0));
    }
    // By the totals of this service's own rows. The dashboard's rate goes by the newest row of all.
    return `${percentOf(gross, getTotal({ list: invoices, prop: 'total_gross' })).toFixed(1)}%`;
  };
  return groups
    .sort((a, b) => b.filteredTotal - a.filteredTotal)
    .map(({ name, invoices, filteredTotal: gross }) => ({
      id: invoices[0]?.invoice_type ?? '',
      title: formatTitle(name),
      progress: roundToTwoDecimals(percentOf(gross, total)),
      progressDescription: describe(invoices, gross),
      hideProgressBar: figure !== GROSS,
    }));
}
