import { notify } from '@mobile/feature-kit';

/** Shorter than in other features, since the next scan needs the room. */
export const openNotice = (
  type: 'error' | 'success' | 'warning' | 'loading',
  text: string,
  duration = 3,
): void => notify(type, text, { duration });
