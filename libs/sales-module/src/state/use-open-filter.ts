import type { ContextKey } from '../contexts/screen-contexts';
import { addStack } from '../storage/step-counter';
import { useSales, useSession } from './use-sales';

/** Leads to the filter of a context. That of the sectors lets the user choose among those that are `listed`. */
export function useOpenFilter(ctx: ContextKey): (listed?: object[]) => void {
  const { path } = useSession().session.settings;
  const { filters, history } = useSales();
  return (listed = []) => {
    void addStack();
    const sectors = ctx === 'sectors' ? listed : [];
    history.push(`${path}/filter/${ctx}`, { ...filters[ctx], context: ctx, sectors });
  };
}
