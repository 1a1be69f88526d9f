import { notify, runBatch, tellBatch, withOverlay } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { PERMISSIONS } from '@mobile/ondra-br-common-components';
import { takeStep, tellHandled } from '@mobile/task-kind';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { decisionChange, outcomeOf } from '../workflow/decisions';
import { stepOf } from '../workflow/steps';
import { type BatchDecision, batchTexts } from './batch-texts';

const RIGHTS = [
  PERMISSIONS.TASK_AEA_GENERAL,
  PERMISSIONS.TASK_AEA_STOCK_ADM,
  PERMISSIONS.TASK_AEA_STORE_MANAGER,
];

/** Decides on several tasks of one step. Those that somebody else has decided on meanwhile are left out. */
export function useBatch() {
  const { hasPermByName, userAD, userName, handleAnalytics } = useProfile();

  return async (
    tasks: IWholesaleAdjustment[],
    decision: BatchDecision,
    reason?: string,
  ): Promise<void> => {
    if (!userAD || !RIGHTS.some(hasPermByName)) {
      return notify('warning', 'Você não possui permissão');
    }
    const handled = new Set<IWholesaleAdjustment>();
    async function decide(task: IWholesaleAdjustment) {
      const outcome = outcomeOf(task, decision);
      const role = stepOf(task)?.role;
      handleAnalytics(`TAREF_AEA_PROD_${decision}_${role}`, { ean: task.ean });
      if (!outcome) return { status: 409 };
      const change = decisionChange(task, decision, outcome, reason);
      const answer = await takeStep(task, change, { userName, userAD });
      if (answer.isHandled) handled.add(task);
      else if (answer.status >= 400) console.error(answer.message);
      return answer;
    }
    const { done, failed } = await withOverlay('Enviando...', () =>
      runBatch(tasks, decide, { order: 'together' }),
    );
    const left = failed.filter((task) => !handled.has(task));
    if (done.length || left.length) tellBatch({ done, failed: left }, batchTexts(decision));
    else tellHandled();
  };
}
