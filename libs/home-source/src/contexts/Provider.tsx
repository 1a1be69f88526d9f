import { useProfile } from '@mobile/my-profile-source';
import { type ReactNode, useMemo } from 'react';
import { useApproval } from '../other-modules';
import { createCalcStats } from '../rules/calc-stats';
import { HomeModuleContext } from './home-context';

export function Provider({ children }: { children: ReactNode }) {
  const { storeName } = useProfile();
  const { pending, isComplete, countedIn } = useApproval();
  // Right after a change of store, the number is still that of the former one.
  const isCountComplete = isComplete && countedIn === storeName;
  const calcStats = useMemo(() => createCalcStats(storeName), [storeName]);
  const home = useMemo(
    () => ({ calcStats, approvalPendings: pending, isCountComplete }),
    [calcStats, pending, isCountComplete],
  );
  return <HomeModuleContext value={home}>{children}</HomeModuleContext>;
}
