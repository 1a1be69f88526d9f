import { notify } from '@mobile/feature-kit';

export const showSnack = (type: 'error' | 'success' | 'loading', message: string): void =>
  notify(type, message, { duration: 4.5 });
