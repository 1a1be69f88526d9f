import { useEffect } from 'react';
import type { DataKey } from '../contexts/screen-contexts';
import { useSales, useSession } from './use-sales';

/**
 * The figures of a screen, asked anew when it opens, when it goes on to a sibling and when another filter or period is
 * chosen. They are shown only as long as they are what is chosen: until the new ones are there, there are none. A screen
 * that shows what the one before it has just asked for needs no new answer to open.
 */
export function useFreshSales(context: DataKey, asksOnOpening = true) {
  const { session, place } = useSession();
  const { controllers } = session;
  const { currentSales, filters, checkDate } = useSales();
  const controller = currentSales[context];
  const { query } = place.address;
  const { subject, isOther } = controllers.matchOf(context, place);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each address
  useEffect(() => {
    // Older figures may be on their way again already, since this was drawn.
    const now = controllers.controllerOf(controllers.nameOf(context, place), place);
    if (asksOnOpening && !now.isValidating) void now.update();
  }, [context, query]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: whatever may have changed what is asked
  useEffect(() => {
    if (controllers.matchOf(context, place).isDue) void controller.update();
  }, [controllers, context, place, controller, filters, checkDate]);

  const figures = isOther ? { ...controller, sales: undefined, isLoading: true } : controller;
  return { ...figures, subject };
}
