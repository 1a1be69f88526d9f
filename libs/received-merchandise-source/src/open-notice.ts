import { notify } from '@mobile/feature-kit';

/** Notices of the count make room for the next scan sooner than others. */
export const openNotice = (type: 'error' | 'success' | 'warning' | 'loading', text: string): void =>
  notify(type, text, { duration: 3 });
