import { notify } from '@mobile/feature-kit';

const SECONDS = 3;

/**
 * Notices of the count make room for the next scan sooner than others. Gives what takes the notice away once it is no
 * longer true.
 */
export function openNotice(
  type: 'error' | 'success' | 'warning' | 'loading',
  text: string,
  duration = SECONDS,
): () => void {
  notify(type, text, { duration });
  const end = performance.now() + duration * 1000;
  return () => {
    // The same notice again stands as long as it says now.
    if (performance.now() < end) notify(type, text, { duration: 0.01 });
  };
}
