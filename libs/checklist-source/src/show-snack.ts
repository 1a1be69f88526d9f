import { notify } from '@mobile/feature-kit';

const NOTICE_SECONDS = 4.5;

/** All notices of the checklists stay for the same time. */
export const showSnack = (type: 'error' | 'success' | 'loading', message: string): void =>
  notify(type, message, { duration: NOTICE_SECONDS });
