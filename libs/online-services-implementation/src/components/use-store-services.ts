import { useFreshSales } from '@mobile/sales-module';
import { servicesIn } from '../figures/service-rows';
import { usePlaceholders } from './use-placeholders';

/** The chosen store's services, newest sale first. */
export function useStoreServices(asksOnOpening: boolean) {
  const figures = useFreshSales('stores', asksOnOpening);
  const { isLoading, isValidating, responseStatus, update } = figures;
  const loading = usePlaceholders(figures.sales);
  const isWaiting = loading || isLoading;
  return {
    rows: servicesIn(figures) ?? [],
    loading,
    isWaiting,
    hasFailed: !isWaiting && !isValidating && responseStatus === false,
    update,
  };
}
