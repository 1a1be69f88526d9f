import { useFreshSales, useLoadStatus } from '@mobile/sales-module';
import { servicesOf } from '../figures/service-rows';
import { usePlaceholders } from './use-placeholders';

/** The chosen store's services, newest sale first. */
export function useStoreServices(options: { refetchOnMount: boolean }) {
  const figures = useFreshSales('stores', options);
  const { status, refetch } = useLoadStatus(figures);
  const loading = usePlaceholders(figures.sales);
  return {
    rows: servicesOf(figures) ?? [],
    loading,
    isLoading: loading || status === 'loading',
    hasFailed: !loading && status === 'failed',
    update: refetch,
  };
}
