import { notify } from '@mobile/feature-kit';

export const notifyNoPermission = (): void => notify('warning', 'Você não possui permissão');
