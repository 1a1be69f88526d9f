import { onRenewal } from '@mobile/platform';
import { useEffect, useEffectEvent } from 'react';

/**
 * Milliseconds until a renewal that has failed is tried again: the next one may be due in hours, or tomorrow. Each further
 * try waits twice as long, or a service that is down would hear from every phone each minute.
 */
export const RETRY_AFTER = 60_000;

/**
 * Has what a page or a provider holds loaded anew when the app wakes, the store's day is another, or the user's token:
 * at most every few minutes, or only so often. What the user has typed, chosen and searched for is none of it.
 */
export function useRenewal(renew: () => unknown, every?: number): void {
  const run = useEffectEvent(() => void renew());
  useEffect(() => onRenewal(() => run(), every), [every]);
}
