import { useLeavePage } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { parseNumber } from '@mobile/platform';
import { submitStep } from '@mobile/task-kind';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { type Count, countChange, isComplete } from '../workflow/count';
import { type Decision, decisionChange, outcomeOf } from '../workflow/decisions';
import { roleAt } from '../workflow/steps';

/** Sends a count or a decision, which takes the task to its next step, and leads back to the list. */
export function useSteps() {
  const { userAD, userName, handleAnalytics } = useProfile();
  const leave = useLeavePage();
  const tell = (event: string) => (task: IWholesaleAdjustment) =>
    handleAnalytics(`TAREF_AEA_PROD_${event}`, { ean: task.ean });

  /** @param stockNow the recorded stock, as the product service has it now */
  async function sendCount(task: IWholesaleAdjustment, count: Count, stockNow?: string) {
    const stock = parseNumber(stockNow);
    if (!userAD || !userName || !isComplete(task, count) || stock === undefined) return;
    const isDone = await submitStep(
      task,
      {
        ...countChange(task, count, stock),
        texts: {
          success: 'Tarefa de ajuste de estoque atacado enviada para revisão',
          failure: 'Erro ao enviar a contagem. Tente novamente.',
          log: 'Error when sending a stock adjust calculation: ',
        },
        after: tell('COUNTER'),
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
    const outcome = outcomeOf(task, decision);
    if (!userAD || !userName || !outcome) return;
    const { changes, ...change } = decisionChange(task, decision, outcome, justification);
    const isDone = await submitStep(
      task,
      {
        ...change,
        changes: { ...changes, ...(change.closesTask && { user_ad_closed: userAD }) },
        texts: {
          success: outcome.success,
          failure: 'Erro ao enviar ao efetuar a ação. Tente novamente.',
          log: 'Error when sending a stock adjust approval: ',
        },
        after: tell(`${decision}_${roleAt(task)}`),
      },
      { userName, userAD },
    );
    if (isDone) leave();
  }

  return { sendCount, sendAction };
}
