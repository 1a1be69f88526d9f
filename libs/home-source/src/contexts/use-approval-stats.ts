import type { IApprovalStats } from '@mobile/ondra-br-common-components';
import { useEffect, useState } from 'react';
import { useHomeModule } from './home-context';

/**
 * How many approvals wait in the chosen store, and which part of the day's approvals is done. `calcStats` keeps that
 * part on the device, once all approvals are counted; outside of the home there is none.
 */
export function useApprovalStats(): { pending?: number; percent?: number } {
  const { approvalPendings, isCountComplete, calcStats } = useHomeModule();
  const [stats, setStats] = useState<IApprovalStats>();
  useEffect(() => {
    setStats(calcStats?.(approvalPendings, 'APPROVE_CENTER_STATS', isCountComplete));
  }, [approvalPendings, isCountComplete, calcStats]);
  return { pending: approvalPendings, percent: stats?.percent };
}
