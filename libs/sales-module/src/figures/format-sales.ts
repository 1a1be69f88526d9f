import type { ISalesAggregate, ISalesRecord, MeasureKey, Measures } from '../records';
import { sortSales } from './sort-sales';

/** Code 3, an average, was never sent. */
export const seeBy: Partial<Record<number, MeasureKey>> = {
  1: 'gross',
  2: 'net',
  4: 'qtdy_items',
  5: 'margin',
  6: 'mass',
  7: 'clients',
  8: 'average_ticket',
};

interface Format {
  sales?: ISalesAggregate[];
  filterSeeBy: number;
  filterOrderBy?: number;
  isSector?: boolean;
  isProduct?: boolean;
}

/** Rows with their figures of the chosen measure, in the chosen order. */
export function formatterSales({ sales, filterSeeBy, ...order }: Format): ISalesRecord[] {
  if (!sales?.length) return [];
  const key = seeBy[filterSeeBy];
  const value = (measures?: Measures) => (key && Number(measures?.[key])) || 0;
  const formattedSales = sales.map((sale) => {
    const { indicators, dashboard, invoiceTypes } = sale;
    return {
      ...sale,
      info: sale.info ?? {},
      current: {
        invoiceTypes,
        dashboard: {
          accumulated_budget_hour: value(dashboard?.accumulated_budget_hour),
          accumulated_last_hour: value(dashboard?.accumulated_last_hour),
          budget: value(dashboard?.budget),
          daily_projection: value(dashboard?.daily_projection),
        },
        indicators: {
          currentValue: value(indicators?.today),
          pastValue: value(indicators?.past),
          d: indicators?.today,
          pastByDate: indicators?.past,
        },
      },
    };
  });
  return sortSales({ formattedSales, ...order });
}
