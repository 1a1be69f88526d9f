import { useGoBack } from '@mobile/feature-kit';
import { historyIndex } from '@mobile/platform';
import { useCallback } from 'react';
import { countStepBack, resetStepCount } from '../storage/step-counter';
import { useSales, useSession } from './use-sales';

export function useStepBack(): () => void {
  const goBack = useGoBack();
  return useCallback(() => {
    goBack();
    void countStepBack();
  }, [goBack]);
}

/** "Início": leads to the module's first screen, or back to the store choice from the two screens below that. */
export function useGoHome(): () => void {
  const { session } = useSession();
  const { history, path, address, initStateRouter: userAccess } = useSales();
  return () => {
    void resetStepCount();
    if (address.isFromStoreChoice) {
      if (path.includes('dashboard')) return void history.back();
      // The list was opened from that dashboard.
      if (path.includes('list')) return void history.back(2);
    }
    // Known unless the module was opened by a deeper address.
    const { homeHistoryIndex } = session;
    if (homeHistoryIndex !== undefined) {
      const stepsFromHome = historyIndex() - homeHistoryIndex;
      if (stepsFromHome > 0) void history.back(stepsFromHome);
      return;
    }
    const first = isKnown(userAccess) && session.settings.firstScreenPath(userAccess);
    if (!first) return;
    if (first !== path) history.replace(first);
    session.homeHistoryIndex = historyIndex();
  };
}

type UserAccess = ReturnType<typeof useSales>['initStateRouter'];
const isKnown = (access: UserAccess): access is Required<UserAccess> => Boolean(access.perm);
