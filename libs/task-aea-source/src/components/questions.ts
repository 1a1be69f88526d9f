import type { Decision } from '../workflow/decisions';

interface Words {
  title: string;
  subtitle: string;
}

/** Before a count is sent. */
export const countWords = (origin?: string): Words =>
  origin === 'SEF'
    ? {
        title: 'Deseja confirmar para finalizar a tarefa?',
        subtitle: 'Solicitação entre filial',
      }
    : {
        title: 'Você tem certeza sobre a contagem de produtos?',
        subtitle: 'Confirme para continuar com o processo',
      };

const toAdmin: Words = {
  title: 'Você está prestes a fazer uma aprovação',
  subtitle: 'Tem certeza de que deseja aprovar a tarefa e enviar para Gestor de estoque ADM?',
};
const toERP: Words = {
  title: 'Deseja confirmar o envio ao Consinco',
  subtitle: 'Tem certeza de que deseja aprovar a tarefa e enviar a Consinco?',
};

const DECISIONS: Record<Exclude<Decision, 'APPROVED'>, Words> = {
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

/** Approving a count hands it on to whoever comes next. */
export const approvalText = (step?: string): string =>
  step === 'TO_MANAGER_APPROVAL' ? 'Enviar Gestor de Estoque ADM' : 'Enviar Consinco';

/** Before a decision is sent. */
export function decisionWords(decision: Decision, step?: string): Words {
  if (decision !== 'APPROVED') return DECISIONS[decision];
  return step === 'TO_MANAGER_APPROVAL' ? toAdmin : toERP;
}
