import { useSharedState } from '@mobile/feature-kit';
import { useMemo } from 'react';
import { applicableFiltersAt, resolveScreen, type SalesScreen } from '../screen/sales-screen';
import type { CommonFilters } from './filters';
import { useSession } from './use-sales';

/** What the present address shows, if it has figures. */
export function useScreen(): SalesScreen | undefined {
  const { session, location } = useSession();
  const { filters, initStateRouter: userAccess } = useSharedState(session.state);
  const { ctx } = location.address;
  const { all } = filters;
  const { perm: scope } = userAccess;
  // The online services keep no filters for some contexts, and have no screens for these.
  const hasScreen = ctx !== undefined && filters[ctx] !== undefined;
  return useMemo(
    () => (hasScreen ? resolveScreen({ ...location.address, ctx }, all, scope) : undefined),
    [hasScreen, location, ctx, all, scope],
  );
}

/** The common filters that count on the present screen. */
export function useApplicableFilters(): CommonFilters {
  const { session, location } = useSession();
  const { all } = useSharedState(session.state).filters;
  return useMemo(() => applicableFiltersAt(location.address, all), [location, all]);
}
