import type { SalesScreen } from '../screen/sales-screen';
import { addStack } from '../storage/step-counter';
import { useSales, useSession } from './use-sales';

/** Opens the filter page of a screen. For a list of sectors it offers those that are `listed`. */
export function useOpenFilter({ ctx, filtersKey }: SalesScreen): (listed?: object[]) => void {
  const { path } = useSession().session.settings;
  const { filters, history, address } = useSales();
  return (listed = []) => {
    // Counts one screen forward (see `step-counter.ts`).
    void addStack();
    const sectors = ctx === 'sectors' ? listed : [];
    const handed = { ...filters[filtersKey], context: ctx, page: address.page, sectors };
    history.push(`${path}/filter/${ctx}`, handed);
  };
}
