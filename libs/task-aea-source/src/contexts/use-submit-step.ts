import { notify, useLeavePage } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { parseNumber } from '@mobile/platform';
import { submitStep } from '@mobile/task-kind';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { type Count, getCountChange, isComplete } from '../workflow/count';
import { type Decision, getDecisionChange, getOutcome } from '../workflow/decisions';
import { getRole } from '../workflow/steps';

/** Sends a count or a decision, which takes the task to its next step, and leads back to the list. */
export function useSubmitStep() {
  const { userAD, userName, handleAnalytics } = useProfile();
  const leave = useLeavePage();
  const logEvent = (event: string) => (task: IWholesaleAdjustment) =>
    handleAnalytics(`TAREF_AEA_PROD_${event}`, { ean: task.ean });

  /** @param stockNow the recorded stock, as the product service has it now */
  async function sendCount(task: IWholesaleAdjustment, count: Count, stockNow?: string) {
    const stock = parseNumber(stockNow);
    // The tool finds the user's counts by their login.
    if (!userAD || !userName || !isComplete(task, count)) return;
    // After a failure, the page offers to load it again.
    if (stock === undefined) {
      notify('warning', 'O estoque atual ainda não foi carregado. Nada foi enviado.');
      return;
    }
    const isDone = await submitStep(
      task,
      {
        ...getCountChange(task, count, stock),
        texts: {
          success: 'Tarefa de ajuste de estoque atacado enviada para revisão',
          failure: 'Erro ao enviar a contagem. Tente novamente.',
          log: 'Error when sending a stock adjust calculation: ',
        },
        after: logEvent('COUNTER'),
      },
      { userName, userAD },
    );
    if (isDone) leave();
  }

  async function sendAction(
    task: IWholesaleAdjustment,
    decision: Decision,
    justification?: string,
  ) {
    const outcome = getOutcome(task, decision);
    if (!userAD || !userName || !outcome) return;
    const { changes, ...change } = getDecisionChange(task, decision, outcome, justification);
    const isDone = await submitStep(
      task,
      {
        ...change,
        // Only written by a decision on one task: those on several at once leave it out.
        changes: { ...changes, ...(change.closesTask && { user_ad_closed: userAD }) },
        texts: {
          success: outcome.success,
          failure: 'Erro ao enviar ao efetuar a ação. Tente novamente.',
          log: 'Error when sending a stock adjust approval: ',
        },
        after: logEvent(`${decision}_${getRole(task)}`),
      },
      { userName, userAD },
    );
    if (isDone) leave();
  }

  return { sendCount, sendAction };
}
