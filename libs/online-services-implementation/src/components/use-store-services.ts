import { useFreshSales, useLoad } from '@mobile/sales-module';
import { servicesIn } from '../figures/service-rows';
import { usePlaceholders } from './use-placeholders';

/** The chosen store's services, newest sale first. */
export function useStoreServices(asksOnOpening: boolean) {
  const figures = useFreshSales('stores', asksOnOpening);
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
