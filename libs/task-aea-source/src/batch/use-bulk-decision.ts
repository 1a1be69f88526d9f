import { notify } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { permissionsForBuckets } from '@mobile/task-center-source';
import { submitSteps, writeStep } from '@mobile/task-kind';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { getDecisionChange, getOutcome } from '../workflow/decisions';
import { getRole } from '../workflow/steps';
import { type BatchDecision, getBatchTexts } from './batch-texts';

/**
 * Decides on several tasks that are at the same step. Tasks on which a colleague has decided meanwhile are left out.
 */
export function useBulkDecision() {
  const { hasPermByName, userAD, userName, handleAnalytics } = useProfile();

  return async (
    tasks: IWholesaleAdjustment[],
    decision: BatchDecision,
    reason?: string,
  ): Promise<void> => {
    if (!userAD || !permissionsForBuckets('aea-approvals').some(hasPermByName)) {
      return notify('warning', 'Você não possui permissão');
    }
    /** @param read gives the task as the service has it now */
    async function decide(
      task: IWholesaleAdjustment,
      read: () => Promise<IWholesaleAdjustment | undefined>,
    ) {
      const outcome = getOutcome(task, decision);
      handleAnalytics(`TAREF_AEA_PROD_${decision}_${getRole(task)}`, { ean: task.ean });
      // Counts as a failure of this task alone.
      if (!outcome) throw new Error(`${task.hash} can't be ${decision} at ${task.internal_status}`);
      const change = getDecisionChange(task, decision, outcome, reason);
      await writeStep(task, change, { userName, userAD }, { read });
    }
    await submitSteps(tasks, decide, getBatchTexts(decision));
  };
}
