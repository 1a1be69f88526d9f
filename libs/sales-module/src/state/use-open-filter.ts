import type { Screen } from '../screen/screen-of';
import { addStack } from '../storage/step-counter';
import { useSales, useSession } from './use-sales';

/** Leads to the filter of a screen. That of the sectors lets the user choose among those that are `listed`. */
export function useOpenFilter({ ctx, choices }: Screen): (listed?: object[]) => void {
  const { path } = useSession().session.settings;
  const { filters, history, address } = useSales();
  return (listed = []) => {
    void addStack();
    const sectors = ctx === 'sectors' ? listed : [];
    const handed = { ...filters[choices], context: ctx, page: address.page, sectors };
    history.push(`${path}/filter/${ctx}`, handed);
  };
}
