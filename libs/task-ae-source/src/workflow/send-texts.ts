import type { TaskStep, WorkflowStep } from '@mobile/ondra-br-common-components';

interface SendTexts {
  button: string;
  title?: string;
}

const TO_ASSISTANT = 'Enviar para o assistente';

/** For steps from which these texts send no task on. A colleague may have taken the open task there. */
const DEFAULT_TEXTS: SendTexts = { button: TO_ASSISTANT };

const TEXTS: Partial<Record<TaskStep, SendTexts>> = {
  AWAIT_DECISION: DEFAULT_TEXTS,
  TO_CHECKER: {
    button: 'Enviar à prevenção de perdas',
    title: 'Confirmar o envio ao Prevenção de Perdas?',
  },
  TO_PREVENTION: { button: 'Enviar ao gerente', title: 'Confirmar o envio para o Gerente?' },
  TO_MANAGER_APPROVAL: {
    button: TO_ASSISTANT,
    title: 'Confirmar o envio para a Gestão de Inventário?',
  },
  TO_ASSISTANT_TOMA: DEFAULT_TEXTS,
  TO_ASSISTANT_APPROVAL: DEFAULT_TEXTS,
} satisfies Record<WorkflowStep<'ae'>, SendTexts>;

/** The texts of the button and the dialog that send a task on from this step. */
export const getSendTexts = (step?: TaskStep): SendTexts => (step && TEXTS[step]) ?? DEFAULT_TEXTS;

/** For a task that waits for a decision: from the tool "Ajuste de Estoque", the user sends it to the checker. */
export const ASSIGN_CHECKER_TEXTS: SendTexts = {
  button: 'Atribuir ao conferente',
  title: 'Confirmar o envio ao Conferente?',
};
