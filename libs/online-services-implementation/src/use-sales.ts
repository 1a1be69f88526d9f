import { useSales as useSharedSales } from '@mobile/sales-module';
import { renderComparationDate } from './components/render-comparation-date';
import { formatPeriod } from './dates/format-period';
import { getTotal } from './figures/service-rows';

/** What both sales modules share, and three members for services alone. */
export function useSales() {
  // Not a copy of `useSharedSales()`, which would read all members, and follow them. Both functions are for other apps.
  const sales = Object.assign(useSharedSales(), { renderComparationDate, getTotal });
  // Most components don't read `currentDate`, and writing dates takes time.
  return Object.defineProperty(sales, 'currentDate', {
    get: () => formatPeriod({ isDay: sales.comparation.day, locale: sales.envs.localeDate }),
  }) as typeof sales & { readonly currentDate: string };
}
