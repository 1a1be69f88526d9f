import { createState } from '@mobile/feature-kit';
import { type IBrigadeEntry, ValidityBrigadeClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { useSyncExternalStore } from 'react';
import { entryKey, without } from './entry-key';

const NONE: IBrigadeEntry[] = [];
const changes = createState({ count: 0 });

/** The expiry dates that this device has seen, in all stores. */
export const collected = (): IBrigadeEntry[] => ValidityBrigadeClient.get('COLLECTEDS', NONE);

export function changeCollected(edit: (entries: IBrigadeEntry[]) => IBrigadeEntry[]): void {
  void ValidityBrigadeClient.changeCollecteds(edit);
  changes.set({ count: changes.get().count + 1 });
}

/** When the user has removed what, by its key. */
const removed = new Map<string, number>();

/** The ERP has let it go. */
export function removeCollected(entry: IBrigadeEntry): void {
  removed.set(entryKey(entry), clock.now().getTime());
  changeCollected((entries) => without(entries, entry));
}

/** Milliseconds for which the ERP may still list what it has let go. */
const LINGERS = 60_000;

/** For who is about to ask the ERP: tells what was removed just before or since, and is in its answer all the same. */
export function watchRemovals(): (entry: IBrigadeEntry) => boolean {
  const since = clock.now().getTime() - LINGERS;
  return (entry) => (removed.get(entryKey(entry)) ?? 0) >= since;
}

/** The same, with all that the ERP tells while they are on screen: it may be slow. */
export const useCollected = (): IBrigadeEntry[] =>
  useSyncExternalStore(changes.subscribe, collected);
