import { notify } from '@mobile/feature-kit';

/** Shows a notice for three seconds, less than other features do, since the next scan needs the room. */
export const openNotice = (type: 'error' | 'success' | 'warning' | 'loading', text: string): void =>
  notify(type, text, { duration: 3 });
