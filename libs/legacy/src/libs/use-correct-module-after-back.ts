import { useIonRouter } from '@ionic/react';
import { useEffect } from 'react';
import { useLocation, useNavigate } from 'react-router-dom';

/**
 * The outlet, which stacks the pages of all modules, works out by itself where a step back leads, and gets it wrong
 * when several pages were left in one step. When the address is replaced by the same one, it looks again.
 */
export function useCorrectModuleAfterBack(moduleOf: (path: string) => unknown): void {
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
