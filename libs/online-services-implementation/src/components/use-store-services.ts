import { useFreshSales, useLoadStatus } from '@mobile/sales-module';
import { servicesOf } from '../figures/service-rows';
import { usePlaceholdersUntil } from './use-placeholders';

/** The chosen store's services, newest sale first. In this module they are the rows of `stores`. */
export function useStoreServices(options: { refetchOnMount: boolean }) {
  const figures = useFreshSales('stores', options);
  const { status, refetch } = useLoadStatus(figures);
  const showsPlaceholders = usePlaceholdersUntil(figures.sales);
  return {
    rows: servicesOf(figures) ?? [],
    /** The whole page shows placeholders. */
    showsPlaceholders,
    isLoading: showsPlaceholders || status === 'loading',
    hasFailed: !showsPlaceholders && status === 'failed',
    update: refetch,
  };
}
