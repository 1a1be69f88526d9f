import { useEffect } from 'react';
import type { DataKey } from '../contexts/screen-contexts';
import { queryOf } from '../path/read-path';
import { useSales, useSession } from './use-sales';

/**
 * The figures of a screen, asked anew when it opens, when it goes on to a sibling and when another filter or period is
 * chosen. What was chosen during a load is asked for once that ends. A screen that shows what the one before it has just
 * asked for needs no new answer to open.
 */
export function useFreshSales(context: DataKey, asksOnOpening = true) {
  const { session, place } = useSession();
  const { controllers } = session;
  const { currentSales, filters, checkDate } = useSales();
  const controller = currentSales[context];
  const query = queryOf(place.path);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each address
  useEffect(() => {
    if (asksOnOpening && !controller.isValidating) void controller.update();
  }, [context, query]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: whatever may have changed what is asked
  useEffect(() => {
    const name = controllers.nameOf(context, place);
    if (controllers.isOutdated(name, place)) void controller.update();
  }, [controllers, context, place, controller, filters, checkDate]);

  return controller;
}
