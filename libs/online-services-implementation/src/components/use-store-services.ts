import { useFreshSales } from '@mobile/sales-module';
import { servicesIn } from '../figures/service-rows';
import { usePlaceholders } from './use-placeholders';

/** The chosen store's services, newest sale first. */
export function useStoreServices(asksOnOpening: boolean) {
  const figures = useFreshSales('stores', asksOnOpening);
  const { isLoading, isValidating, responseStatus, update } = figures;
  const hasFailed = responseStatus === false;
  const loading = usePlaceholders(figures.sales);
  // A second try must not look as if the store had sold nothing.
  const isWaiting = loading || isLoading || (hasFailed && isValidating);
  return {
    rows: servicesIn(figures) ?? [],
    loading,
    isWaiting,
    hasFailed: hasFailed && !isWaiting,
    update,
  };
}
