import { notify } from '@mobile/feature-kit';

/** Shows a notice. All notices of the checklists stay for the same time. */
export const showSnack = (type: 'error' | 'success' | 'loading', message: string): void =>
  notify(type, message, { duration: 4.5 });
