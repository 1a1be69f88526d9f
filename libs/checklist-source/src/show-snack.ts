import { notify } from '@mobile/feature-kit';

/** A notice that stays for as long as all notices of the checklists do. */
export const showSnack = (type: 'error' | 'success' | 'loading', message: string): void =>
  notify(type, message, { duration: 4.5 });
