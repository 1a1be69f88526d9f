import { onRefreshDue, type RefreshInterval } from '@mobile/platform';
import { useEffect, useEffectEvent } from 'react';

/**
 * Milliseconds until `useFetch` and `useLazyFetch` retry a failed refresh: the next one may be due tomorrow. Each
 * further retry waits twice as long, or a service that is down would hear from every phone each minute.
 */
export const RETRY_DELAY_MS = 60_000;

/**
 * Reloads what a page or a provider has loaded: when the phone wakes, when the store's day turns, and when the user
 * gets a new token.
 * @param refresh isn't retried here when it fails
 * @param interval how old the data must be; five minutes if not given
 */
export function useAutoRefresh(refresh: () => unknown, interval?: RefreshInterval): void {
  const run = useEffectEvent(() => void refresh());
  useEffect(() => onRefreshDue(() => run(), interval), [interval]);
}
