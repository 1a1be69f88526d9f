import { useSales as useSharedSales } from '@mobile/sales-module';
import { renderComparationDate } from './components/render-comparation-date';
import { periodText } from './dates/period-text';
import { getTotal } from './figures/service-rows';

/** All that the module's screens share: what both sales modules know, and what is told of services alone. */
export function useSales() {
  const sales = useSharedSales();
  return Object.assign(sales, {
    currentDate: periodText(sales.comparation?.day, sales.envs?.localeDate),
    renderComparationDate,
    getTotal,
  });
}
