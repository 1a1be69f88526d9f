import { useSharedState } from '@mobile/feature-kit';
import { useMemo } from 'react';
import { applicableFilters, resolveScreen, type SalesScreen } from '../screen/sales-screen';
import type { CommonFilters } from './filters';
import { useSession } from './use-sales';

/** The screen that the module's address leads to; none where no figures are shown. */
export function useScreen(): SalesScreen | undefined {
  const { session, location } = useSession();
  const { filters, initStateRouter } = useSharedState(session.state);
  const { ctx } = location.address;
  const { all } = filters;
  const { perm } = initStateRouter;
  const isKnown = ctx !== undefined && filters[ctx] !== undefined;
  return useMemo(
    () => (isKnown ? resolveScreen({ ...location.address, ctx }, all, perm) : undefined),
    [isKnown, location, ctx, all, perm],
  );
}

/** The common filters as they count where the user is. */
export function useApplicableFilters(): CommonFilters {
  const { session, location } = useSession();
  const { all } = useSharedState(session.state).filters;
  return useMemo(() => applicableFilters(location.address, all), [location, all]);
}
