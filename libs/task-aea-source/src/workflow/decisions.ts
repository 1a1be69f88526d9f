import type { TaskAction, TaskStep, WorkflowStep } from '@mobile/ondra-br-common-components';
import type { StepChange } from '@mobile/task-kind';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { getRole } from './steps';

/** What can be decided about a task. "DISCARTED" is the service's spelling. */
export type Decision = Extract<
  TaskAction,
  'APPROVED' | 'JUSTIFIED' | 'REJECTED' | 'RETURNED' | 'DISCARTED'
>;

/** What a decision leads to. */
interface Outcome {
  to: TaskStep;
  success: string;
}

const TO_ADMIN: Outcome = {
  to: 'TO_STOCK_MANAGER_ADMIN',
  success: 'A solicitação enviada para o Gestor de estoque ADM',
};
const TO_ERP: Outcome = {
  to: 'TO_UPDATE_ERP',
  success: 'O ajuste de estoque foi enviado com sucesso',
};
const REJECTED: Outcome = { to: 'REJECTED', success: 'A solicitação foi rejeitada.' };
const DISCARTED: Outcome = { to: 'DISCARTED', success: 'A solicitação foi descartada.' };
const RETURNED: Outcome = { to: 'TO_STOCK_MANAGER', success: 'Foi solicitado a recontagem' };

type AllowedDecisions = Partial<Record<Decision, Outcome>>;

const DECISIONS: Partial<Record<TaskStep, AllowedDecisions>> = {
  TO_STOCK_MANAGER: { DISCARTED },
  TO_MANAGER_APPROVAL: { APPROVED: TO_ADMIN, JUSTIFIED: TO_ADMIN, REJECTED, DISCARTED },
  TO_STOCK_MANAGER_ADMIN: { APPROVED: TO_ERP, RETURNED, REJECTED, DISCARTED },
} satisfies Record<WorkflowStep<'aea'>, AllowedDecisions>;

/** The steps that end a task. */
const CLOSING_OUTCOMES = [TO_ERP, REJECTED, DISCARTED];

type TaskAtStep = Pick<IWholesaleAdjustment, 'internal_status' | 'origin'>;

/**
 * What a decision leads to; `undefined` when it can't be taken at the task's step. Only tasks about negative stock
 * ("AEN") can be discarded.
 */
export function getOutcome({ internal_status, origin }: TaskAtStep, decision: Decision) {
  const outcome = internal_status && DECISIONS[internal_status]?.[decision];
  return decision === 'DISCARTED' && origin !== 'AEN' ? undefined : outcome;
}

export function getDecisionChange(
  task: TaskAtStep,
  decision: Decision,
  { to }: Outcome,
  justification?: string,
): StepChange<IWholesaleAdjustment> {
  const closesTask = CLOSING_OUTCOMES.some((last) => last.to === to);
  return {
    historyEntries: [
      {
        justification_action: justification ?? null,
        type_action: decision,
        // Each step that allows a decision has a role: only the compiler needs another.
        type_user_action: getRole(task) ?? 'STOCK_MANAGER',
      },
    ],
    changes: { internal_status: to, state: closesTask ? 'COMPLETED' : 'PENDING' },
    closesTask,
  };
}
