import { notify } from '@mobile/feature-kit';

/** Tells the user that they lack the right. */
export const refuse = (): void => notify('warning', 'Você não possui permissão');
