import { notify } from '@mobile/feature-kit';

/**
 * Tells the user that a colleague was quicker. What the user did is not sent, as it would replace the colleague's work.
 * @param sent what has gone out to another service before
 */
export const notifyAlreadyHandled = (sent = 'Nada foi enviado.'): void =>
  notify('warning', `Outra pessoa já tratou esta tarefa. ${sent}`);
