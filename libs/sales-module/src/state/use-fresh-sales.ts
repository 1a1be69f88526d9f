import { useEffect } from 'react';
import type { DataKey } from '../contexts/screen-contexts';
import { useSales, useSession } from './use-sales';

/**
 * The figures of a screen. They are asked for anew
 * - when the screen opens, unless `asksOnOpening` is off: the screen before it has just loaded the same ones then;
 * - when the user goes on to another store, region or sector;
 * - when another filter or period is chosen. Until the new figures are there, none are shown.
 */
export function useFreshSales(context: DataKey, { asksOnOpening = true } = {}) {
  const { session, location } = useSession();
  const { controllers } = session;
  const { currentSales, filters, checkDate } = useSales();
  const controller = currentSales[context];
  const { idsSegment } = location.address;
  // `subject` changes with what is chosen. `isOther`: the loaded figures are of something else, such as another period.
  const { subject, isOther } = controllers.matchOf(context, location);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each address
  useEffect(() => {
    // The figures may have been asked for since this was drawn.
    const latest = controllers.controllerOf(controllers.nameOf(context, location), location);
    if (asksOnOpening && !latest.isValidating) void latest.update();
  }, [context, idsSegment]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: whatever may have changed what is asked
  useEffect(() => {
    if (controllers.matchOf(context, location).isDue) void controller.update();
  }, [controllers, context, location, controller, filters, checkDate]);

  const figures = isOther ? { ...controller, sales: undefined, isLoading: true } : controller;
  return { ...figures, subject };
}
