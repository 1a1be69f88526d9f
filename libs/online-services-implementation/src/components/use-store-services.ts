import { useFreshSales, useLoad } from '@mobile/sales-module';
import { servicesIn } from '../figures/service-rows';
import { usePlaceholders } from './use-placeholders';

/** The chosen store's services, newest sale first. With `asksOnOpening` they are asked for anew when the page opens. */
export function useStoreServices(asking: { asksOnOpening: boolean }) {
  const figures = useFreshSales('stores', asking);
  const { phase, load } = useLoad(figures);
  const loading = usePlaceholders(figures.sales);
  return {
    rows: servicesIn(figures) ?? [],
    loading,
    isWaiting: loading || phase === 'waiting',
    hasFailed: !loading && phase === 'failed',
    update: load,
  };
}
