import { createState } from '@mobile/feature-kit';
import { type IBrigadeEntry, ValidityBrigadeClient } from '@mobile/ondra-br-common-components';
import { useSyncExternalStore } from 'react';

const NONE: IBrigadeEntry[] = [];
const changes = createState({ count: 0 });

/** The expiry dates that this device has seen, in all stores. */
export const collected = (): IBrigadeEntry[] => ValidityBrigadeClient.get('COLLECTEDS', NONE);

export function changeCollected(edit: (entries: IBrigadeEntry[]) => IBrigadeEntry[]): void {
  void ValidityBrigadeClient.changeCollecteds(edit);
  changes.set({ count: changes.get().count + 1 });
}

/** The same, with all that the ERP tells while they are on screen: it may be slow. */
export const useCollected = (): IBrigadeEntry[] =>
  useSyncExternalStore(changes.subscribe, collected);
