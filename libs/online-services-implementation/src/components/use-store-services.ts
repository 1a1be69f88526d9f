import { useFreshSales, useLoadStatus } from '@mobile/sales-module';
import { servicesOf } from '../figures/service-rows';
import { useBriefPlaceholders } from './use-placeholders';

/** The chosen store's services, newest sale first. In this module they are the rows of `stores`. */
export function useStoreServices(options: { refetchOnMount: boolean }) {
  const figures = useFreshSales('stores', options);
  const { status, refetch } = useLoadStatus(figures);
  const showsPlaceholders = useBriefPlaceholders(figures.sales);
  return {
    rows: servicesOf(figures) ?? [],
    /** All placeholders show, also for what is known. */
    showsPlaceholders,
    isLoading: showsPlaceholders || status === 'loading',
    hasFailed: !showsPlaceholders && status === 'failed',
    update: refetch,
  };
}
