import { notify } from '@mobile/feature-kit';

/** Tells the user that they lack the right. */
export const notifyNoPermission = (): void => notify('warning', 'Você não possui permissão');
