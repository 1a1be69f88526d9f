import { createSharedState } from '@mobile/feature-kit';
import { type IBrigadeEntry, ValidityBrigadeClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { useSyncExternalStore } from 'react';
import { entryKey, withoutEntry } from './entry-key';

const NO_ENTRIES: IBrigadeEntry[] = [];
/** Makes `useCollected` notice changes. */
const changes = createSharedState({ count: 0 });

/** All expiry dates that this device has seen, of every store. */
export const getCollected = (): IBrigadeEntry[] =>
  ValidityBrigadeClient.get('COLLECTEDS', NO_ENTRIES);

export function changeCollected(edit: (entries: IBrigadeEntry[]) => IBrigadeEntry[]): void {
  void ValidityBrigadeClient.changeCollecteds(edit); // `getCollected` has the change at once, the device later
  changes.set({ count: changes.get().count + 1 });
}

/** When the user has removed an entry, in milliseconds, by the entry's key. */
const removalTimes = new Map<string, number>();

/** Takes an entry that the ERP has removed off the device. */
export function removeFromDevice(entry: IBrigadeEntry): void {
  removalTimes.set(entryKey(entry), clock.now().getTime());
  changeCollected((entries) => withoutEntry(entries, entry));
}

/** For so long the ERP may still list an entry that it has removed. */
const LISTING_LAG_MS = 60_000;

/**
 * To be called just before the ERP is asked. Gives a function that tells which entries of the answer the user has
 * removed meanwhile, or shortly before the call.
 */
export function trackRemovalsFromNow(): (entry: IBrigadeEntry) => boolean {
  const since = clock.now().getTime() - LISTING_LAG_MS;
  return (entry) => (removalTimes.get(entryKey(entry)) ?? 0) >= since;
}

/** `getCollected` for a page, which renders again when the dates change, for instance by a late answer of the ERP. */
export const useCollected = (): IBrigadeEntry[] =>
  useSyncExternalStore(changes.subscribe, getCollected);
