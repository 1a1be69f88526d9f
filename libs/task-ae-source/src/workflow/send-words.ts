interface SendWords {
  button: string;
  title?: string;
}

const TO_ASSISTANT = 'Enviar para o assistente';

const WORDS: Record<string, SendWords> = {
  TO_CHECKER: {
    button: 'Enviar à prevenção de perdas',
    title: 'Confirmar o envio ao Prevenção de Perdas?',
  },
  TO_PREVENTION: { button: 'Enviar ao gerente', title: 'Confirmar o envio para o Gerente?' },
  TO_MANAGER_APPROVAL: {
    button: TO_ASSISTANT,
    title: 'Confirmar o envio para a Gestão de Inventário?',
  },
};

/** What sending a task on is called at its step. */
export const sendWords = (step = ''): SendWords => WORDS[step] ?? { button: TO_ASSISTANT };

export const RESTART_WORDS: SendWords = {
  button: 'Atribuir ao conferente',
  title: 'Confirmar o envio ao Conferente?',
};
