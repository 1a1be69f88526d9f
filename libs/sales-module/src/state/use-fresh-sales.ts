import { useEffect } from 'react';
import type { DataKey } from '../contexts/screen-contexts';
import { PERIOD_CHOICE } from './sales-state';
import { useSales, useSession } from './use-sales';

/**
 * The figures of a screen. They are fetched again
 * - when the screen opens, and when the user goes on to another store, region or sector. `refetchOnMount` is off for
 *   screens whose figures the one before has just loaded;
 * - when another filter is chosen, or another period and its dialog is closed. Until they are there, none are shown.
 *
 * `update` sends the search and the number of products as they are by then. `filterKey` stands for the filters.
 */
export function useFreshSales(dataKey: DataKey, { refetchOnMount = true } = {}) {
  const { session, location } = useSession();
  const { controllers } = session;
  const { currentSales, filters, checkDate: period, modal } = useSales();
  const controller = currentSales[dataKey];
  const { idsSegment } = location.address;
  const { filterKey, hasOtherFilters } = controllers.freshnessOf(dataKey, location);
  const isChoosingPeriod = modal.show && modal.index === PERIOD_CHOICE;

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each address
  useEffect(() => {
    // Another effect may have fetched them since this was rendered.
    const latest = controllers.controllerOf(controllers.dataSetNameOf(dataKey, location), location);
    if (refetchOnMount && !latest.isValidating) void latest.update();
  }, [dataKey, idsSegment]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: whatever may have changed the request
  useEffect(() => {
    if (isChoosingPeriod) return;
    if (controllers.freshnessOf(dataKey, location).needsRefetch) void controller.update();
  }, [controllers, dataKey, location, controller, filters, period, isChoosingPeriod]);

  const figures =
    hasOtherFilters && !isChoosingPeriod
      ? { ...controller, sales: undefined, isLoading: true }
      : controller;
  return { ...figures, filterKey };
}
