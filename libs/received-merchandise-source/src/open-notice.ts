import { notify } from '@mobile/feature-kit';

const SECONDS = 3;

/** Notices of the count make room for the next scan sooner than others. */
export const openNotice = (type: 'error' | 'success' | 'warning', text: string): void =>
  notify(type, text, { duration: SECONDS });

/** Asks the user to wait. Gives what takes the notice away for whoever needn't wait any more. */
export function openLoading(text: string): () => void {
  notify('loading', text, { duration: SECONDS });
  const end = performance.now() + SECONDS * 1000;
  return () => {
    // The same notice again stands as long as it says now.
    if (performance.now() < end) notify('loading', text, { duration: 0.01 });
  };
}
