import { notify } from '@mobile/feature-kit';

const SECONDS = 3;

/**
 * Shows a notice, shorter than other features do, since the next scan needs the room. Gives a function that takes the
 * notice away.
 *
 * @param duration in seconds
 */
export function openNotice(
  type: 'error' | 'success' | 'warning' | 'loading',
  text: string,
  duration = SECONDS,
): () => void {
  notify(type, text, { duration });
  const end = performance.now() + duration * 1000;
  return () => {
    // Showing the same notice again only changes how long it stays.
    if (performance.now() < end) notify(type, text, { duration: 0.01 });
  };
}
