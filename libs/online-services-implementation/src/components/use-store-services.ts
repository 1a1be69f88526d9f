import { useFreshSales, useLoadStatus } from '@mobile/sales-module';
import { servicesIn } from '../figures/service-rows';
import { usePlaceholders } from './use-placeholders';

/** The chosen store's services, newest sale first. With `refetchOnMount` they are asked for anew when the page opens. */
export function useStoreServices(asking: { refetchOnMount: boolean }) {
  const figures = useFreshSales('stores', asking);
  const { status, refetch } = useLoadStatus(figures);
  const loading = usePlaceholders(figures.sales);
  return {
    rows: servicesIn(figures) ?? [],
    loading,
    isWaiting: loading || status === 'loading',
    hasFailed: !loading && status === 'failed',
    update: refetch,
  };
}
