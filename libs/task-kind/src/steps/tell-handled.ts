import { notify } from '@mobile/feature-kit';

/** Somebody was quicker: what the user did is not sent, for it would wipe what the other did. */
export const tellHandled = (): void =>
  notify('warning', 'Outra pessoa já tratou esta tarefa. Nada foi enviado.');
