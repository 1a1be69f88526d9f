import type { SalesScreen } from '../screen/sales-screen';
import { countStepForward } from '../storage/step-counter';
import { useSales, useSession } from './use-sales';

/** For a list of sectors, the filter page offers those that are `listed`. */
export function useOpenFilter({ ctx, filtersContext }: SalesScreen): (listed?: object[]) => void {
  const { path } = useSession().session.settings;
  const { filters, history, address } = useSales();
  return (listed = []) => {
    void countStepForward();
    const sectors = ctx === 'sectors' ? listed : [];
    // Results by sector are opened from a list of sectors (`ctx`), and have filters of their own (`filtersContext`).
    const routeState = {
      ...filters[filtersContext],
      context: ctx,
      filteredPageKind: address.page,
      sectors,
    };
    history.push(`${path}/filter/${ctx}`, routeState);
  };
}
