import { notify } from '@mobile/feature-kit';

export const refuse = (): void => notify('warning', 'Você não possui permissão');
