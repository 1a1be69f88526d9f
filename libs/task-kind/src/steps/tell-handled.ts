import { notify } from '@mobile/feature-kit';

/**
 * Somebody was quicker: what the user did is not sent, for it would wipe what the other did.
 * @param sent tells of what went out before, to another service
 */
export const tellHandled = (sent = 'Nada foi enviado.'): void =>
  notify('warning', `Outra pessoa já tratou esta tarefa. ${sent}`);
