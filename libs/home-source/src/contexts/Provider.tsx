import { useProfile } from '@mobile/my-profile-source';
import { type ReactNode, useMemo } from 'react';
import { useApproval } from '../neighbours';
import { calcStatsOf } from '../rules/calc-stats';
import { HomeModuleContext } from './home-context';

export function Provider({ children }: { children: ReactNode }) {
  const { storeName } = useProfile();
  const { pending, isComplete } = useApproval();
  const calcStats = useMemo(() => calcStatsOf(storeName), [storeName]);
  const home = useMemo(
    () => ({ calcStats, approvalPendings: pending, hasAllApprovals: isComplete }),
    [calcStats, pending, isComplete],
  );
  return <HomeModuleContext value={home}>{children}</HomeModuleContext>;
}
