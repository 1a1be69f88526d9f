import { clock } from '@mobile/platform';
import { keptFollowUps } from './kept-follow-ups';

const RETRY_INTERVAL_MS = 10 * 60_000;

/** In milliseconds, by the store's id. */
const lastTries = new Map<string, number>();

/**
 * Raises the follow-ups that are still on the device because their service failed or the app ended too early. To be
 * called whenever the phone is online and somebody is signed in: it pauses between tries.
 */
export async function sendKeptFollowUps(store: string): Promise<void> {
  if (clock.elapsedSince(lastTries.get(store) ?? 0) < RETRY_INTERVAL_MS) return;
  lastTries.set(store, clock.now().getTime());
  const kept = await keptFollowUps(store);
  if (kept.length === 0) return;
  const { sendKeptFollowUp } = await import('./send-kept-follow-up');
  for (const entry of kept) await sendKeptFollowUp(entry);
}
