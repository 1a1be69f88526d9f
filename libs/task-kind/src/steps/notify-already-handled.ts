import { notify } from '@mobile/feature-kit';

/**
 * Tells the user that a colleague was quicker. The user's work isn't sent: it would replace the colleague's.
 * @param sent what has gone out to another service before
 */
export const notifyAlreadyHandled = (sent = 'Nada foi enviado.'): void =>
  notify('warning', `Outra pessoa já tratou esta tarefa. ${sent}`);
