import { createState } from '@mobile/feature-kit';
import { type IBrigadeEntry, ValidityBrigadeClient } from '@mobile/ondra-br-common-components';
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

/** The keys of what the user has removed since the app started, in order. */
const removed: string[] = [];

/** The ERP has let it go. */
export function removeCollected(entry: IBrigadeEntry): void {
  removed.push(entryKey(entry));
  changeCollected((entries) => without(entries, entry));
}

/** For who is about to ask the ERP: tells what was removed since, and is in its answer all the same. */
export function watchRemovals(): (entry: IBrigadeEntry) => boolean {
  const before = removed.length;
  return (entry) => removed.includes(entryKey(entry), before);
}

/** The same, with all that the ERP tells while they are on screen: it may be slow. */
export const useCollected = (): IBrigadeEntry[] =>
  useSyncExternalStore(changes.subscribe, collected);
