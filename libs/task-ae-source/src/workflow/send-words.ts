import type { TaskStep, WorkflowStep } from '@mobile/ondra-br-common-components';

interface SendWords {
  button: string;
  title?: string;
}

const TO_ASSISTANT = 'Enviar para o assistente';

const OTHERWISE: SendWords = { button: TO_ASSISTANT };

const WORDS: Partial<Record<TaskStep, SendWords>> = {
  AWAIT_DECISION: OTHERWISE,
  TO_CHECKER: {
    button: 'Enviar à prevenção de perdas',
    title: 'Confirmar o envio ao Prevenção de Perdas?',
  },
  TO_PREVENTION: { button: 'Enviar ao gerente', title: 'Confirmar o envio para o Gerente?' },
  TO_MANAGER_APPROVAL: {
    button: TO_ASSISTANT,
    title: 'Confirmar o envio para a Gestão de Inventário?',
  },
  TO_ASSISTANT_TOMA: OTHERWISE,
  TO_ASSISTANT_APPROVAL: OTHERWISE,
} satisfies Record<WorkflowStep<'ae'>, SendWords>;

/** The texts of the button and the dialog that send a task on from this step. */
export const sendWords = (step?: TaskStep): SendWords => (step && WORDS[step]) ?? OTHERWISE;

export const RESTART_WORDS: SendWords = {
  button: 'Atribuir ao conferente',
  title: 'Confirmar o envio ao Conferente?',
};
