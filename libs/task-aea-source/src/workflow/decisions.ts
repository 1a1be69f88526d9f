import type { TaskAction, TaskStep, WorkflowStep } from '@mobile/ondra-br-common-components';
import type { StepChange } from '@mobile/task-kind';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { roleAt } from './steps';

export type Decision = Extract<
  TaskAction,
  'APPROVED' | 'JUSTIFIED' | 'REJECTED' | 'RETURNED' | 'DISCARTED'
>;

interface Outcome {
  to: TaskStep;
  /** Said when it was stored. */
  ok: string;
}

const TO_ADMIN: Outcome = {
  to: 'TO_STOCK_MANAGER_ADMIN',
  ok: 'A solicitação enviada para o Gestor de estoque ADM',
};
const TO_ERP: Outcome = {
  to: 'TO_UPDATE_ERP',
  ok: 'O ajuste de estoque foi enviado com sucesso',
};
const REJECTED: Outcome = { to: 'REJECTED', ok: 'A solicitação foi rejeitada.' };
const DISCARTED: Outcome = { to: 'DISCARTED', ok: 'A solicitação foi descartada.' };
const RETURNED: Outcome = { to: 'TO_STOCK_MANAGER', ok: 'Foi solicitado a recontagem' };

/** Where each decision leads from each step. */
type Choices = Partial<Record<Decision, Outcome>>;

const DECISIONS: Partial<Record<TaskStep, Choices>> = {
  TO_STOCK_MANAGER: { DISCARTED },
  TO_MANAGER_APPROVAL: { APPROVED: TO_ADMIN, JUSTIFIED: TO_ADMIN, REJECTED, DISCARTED },
  TO_STOCK_MANAGER_ADMIN: { APPROVED: TO_ERP, RETURNED, REJECTED, DISCARTED },
} satisfies Record<WorkflowStep<'aea'>, Choices>;

/** These end the task. */
const LAST_STEPS = [TO_ERP, REJECTED, DISCARTED];

type AtStep = Pick<IWholesaleAdjustment, 'internal_status' | 'origin'>;

/** What comes of a decision; nothing when it can't be taken at this step. Only negative stock is ever discarded. */
export function outcomeOf({ internal_status, origin }: AtStep, decision: Decision) {
  const outcome = internal_status && DECISIONS[internal_status]?.[decision];
  return decision === 'DISCARTED' && origin !== 'AEN' ? undefined : outcome;
}

export function decisionChange(
  task: AtStep,
  decision: Decision,
  { to }: Outcome,
  justification?: string,
): StepChange<IWholesaleAdjustment> {
  const closes = LAST_STEPS.some((last) => last.to === to);
  return {
    entries: [
      {
        justification_action: justification ?? null,
        type_action: decision,
        type_user_action: roleAt(task) ?? 'STOCK_MANAGER',
      },
    ],
    set: { internal_status: to, state: closes ? 'COMPLETED' : 'PENDING' },
    closes,
  };
}
