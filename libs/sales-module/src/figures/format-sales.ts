import type { ISalesAggregate, ISalesRecord, Measures } from '../records';
import { measureByCode } from './measures';
import { sortSales } from './sort-sales';

interface Format {
  sales?: ISalesAggregate[];
  /** The measure, a `FilterParam`. */
  filterSeeBy: number;
  /** An `OrderBy`. */
  filterOrderBy?: number;
  /** From A to Z, sectors are sorted by `_sectorName`, products by `_materialName`. */
  isSector?: boolean;
  isProduct?: boolean;
}

/** Puts each row's figures of the chosen measure into `current`, and the rows in the chosen order. */
export function formatterSales({ sales, filterSeeBy, ...order }: Format): ISalesRecord[] {
  if (!sales?.length) return [];
  const key = measureByCode(filterSeeBy)?.key;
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
          // All measures, under the names that other apps know.
          d: indicators?.today,
          pastByDate: indicators?.past,
        },
      },
    };
  });
  return sortSales({ formattedSales, ...order });
}
