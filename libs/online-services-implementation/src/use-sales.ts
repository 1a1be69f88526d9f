import { useSales as useSharedSales } from '@mobile/sales-module';
import { renderComparationDate } from './components/render-comparation-date';
import { formatPeriod } from './dates/format-period';
import { getTotal } from './figures/service-rows';

/** Everything that the module's screens share: what both sales modules have, and three members for services alone. */
export function useSales() {
  // `useSharedSales` gives a new object each time, so members can join it. The two functions are there for other apps,
  // which call them from here.
  const sales = Object.assign(useSharedSales(), { renderComparationDate, getTotal });
  // `currentDate` is only written out when a component reads it. Most don't, and writing dates takes time.
  return Object.defineProperty(sales, 'currentDate', {
    get: () => formatPeriod({ isDay: sales.comparation.day, locale: sales.envs.localeDate }),
  }) as typeof sales & { readonly currentDate: string };
}
