import type { IApprovalStats } from '@mobile/ondra-br-common-components';
import { useEffect, useState } from 'react';
import { useHomeModule } from './home-context';

/** The day's approvals in the chosen store. Each new count moves the day's record on. */
export function useApprovalStats(): { pending?: number; percent?: number } {
  const { approvalPendings, hasAllApprovals, calcStats } = useHomeModule();
  const [stats, setStats] = useState<IApprovalStats>();
  useEffect(() => {
    setStats(calcStats?.(approvalPendings, 'APPROVE_CENTER_STATS', hasAllApprovals));
  }, [approvalPendings, hasAllApprovals, calcStats]);
  return { pending: approvalPendings, percent: stats?.percent };
}
