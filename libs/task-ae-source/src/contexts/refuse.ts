import { notify } from '@mobile/feature-kit';

/** Also for a task that a colleague was quicker with. */
export const refuse = (): void => notify('warning', 'Você não possui permissão');
