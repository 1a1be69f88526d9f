import type { ITask } from '@mobile/ondra-br-common-components';
import type { Decision } from '../workflow/decisions';
import { getApproval } from '../workflow/steps';

interface DialogTexts {
  title: string;
  subtitle: string;
}

/** The question before a count is sent. In a request between branches ("SEF") the count also ends the task. */
export const getCountTexts = (origin?: string): DialogTexts =>
  origin === 'SEF'
    ? {
        title: 'Deseja confirmar para finalizar a tarefa?',
        subtitle: 'Solicitação entre filial',
      }
    : {
        title: 'Você tem certeza sobre a contagem de produtos?',
        subtitle: 'Confirme para continuar com o processo',
      };

/** The second button beside that of an approval. Discarding is only offered where a product is counted. */
export const DECISION_BUTTONS = {
  JUSTIFIED: 'Justificar',
  REJECTED: 'Rejeitar',
  RETURNED: 'Solicitar recontagem',
};

/** Rejecting ends a task because of its count; discarding drops one about negative stock, whatever was counted. */
export const DECISION_TEXTS: Record<Exclude<Decision, 'APPROVED'>, DialogTexts> = {
  JUSTIFIED: { title: 'Tem certeza que deseja justificar?', subtitle: 'Selecione o motivo:' },
  REJECTED: {
    title: 'Você está prestes a fazer uma rejeição',
    subtitle: 'Tem certeza de que deseja rejeitar a tarefa?',
  },
  RETURNED: {
    title: 'Você está prestes a solicitar uma recontagem.',
    subtitle: 'Tem certeza de que deseja solicitar a recontagem?',
  },
  DISCARTED: {
    title: 'Você está prestes a descartar a tarefa',
    subtitle: 'Tem certeza de que deseja descartar a tarefa?',
  },
};

/** For an approval, the question depends on the task's step. */
export const getDecisionTexts = (
  decision: Decision,
  task: Pick<ITask, 'internal_status'>,
): DialogTexts | undefined =>
  decision === 'APPROVED' ? getApproval(task)?.dialog : DECISION_TEXTS[decision];
