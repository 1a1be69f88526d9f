import { useIonRouter } from '@ionic/react';
import { useEffect } from 'react';
import { useLocation, useNavigate } from 'react-router-dom';

/**
 * The outlet works out by itself where a step back leads, and errs once several pages were left in one step: it shows
 * another module than the address names. An address that replaces itself puts it right.
 */
export function useOutletInStep(moduleOf: (path: string) => unknown): void {
  const { routeInfo } = useIonRouter();
  const { pathname, search, state } = useLocation();
  const navigate = useNavigate();
  // biome-ignore lint/correctness/useExhaustiveDependencies: until the outlet has decided, it is behind the address
  useEffect(() => {
    const isShown = moduleOf(routeInfo.pathname) === moduleOf(pathname);
    if (routeInfo.routeAction === 'pop' && !isShown)
      navigate(pathname + search, { replace: true, state });
  }, [routeInfo]);
}
