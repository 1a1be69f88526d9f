import { useSharedState } from '@mobile/feature-kit';
import { useMemo } from 'react';
import { chosenAt, type Screen, screenOf } from '../screen/screen-of';
import type { CommonFilters } from './filters';
import { useSession } from './use-sales';

/** The screen that the module's address leads to; none where no figures are shown. */
export function useScreen(): Screen | undefined {
  const { session, place } = useSession();
  const { filters, initStateRouter } = useSharedState(session.state);
  const { ctx } = place.address;
  const { all } = filters;
  const { perm } = initStateRouter;
  const isKnown = ctx !== undefined && filters[ctx] !== undefined;
  return useMemo(
    () => (isKnown ? screenOf({ ...place.address, ctx }, all, perm) : undefined),
    [isKnown, place, ctx, all, perm],
  );
}

/** The common filters as they count where the user is. */
export function useChosen(): CommonFilters {
  const { session, place } = useSession();
  const { all } = useSharedState(session.state).filters;
  return useMemo(() => chosenAt(place.address, all), [place, all]);
}
