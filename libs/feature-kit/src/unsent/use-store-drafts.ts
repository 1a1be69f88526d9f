import type { StoreDrafts } from '@mobile/platform';
import { useCallback, useEffect, useState } from 'react';

/** Where no store is chosen. */
const NONE: never[] = [];

type Run<Draft> = (drafts: StoreDrafts<Draft>) => Promise<Draft[]>;

/**
 * What the chosen store hasn't sent yet, or nothing until it is known, and a function that changes it. A change names
 * the store to which it belongs: another one may be chosen by then.
 */
export function useStoreDrafts<Draft>(
  draftsOf: (storeId: string) => StoreDrafts<Draft>,
  storeId: string,
) {
  const [known, setKnown] = useState<Record<string, Draft[]>>({});
  const change = useCallback(
    async (storeId: string, run: Run<Draft>) => {
      const drafts = await run(draftsOf(storeId));
      setKnown((known) => ({ ...known, [storeId]: drafts }));
    },
    [draftsOf],
  );
  useEffect(() => {
    if (storeId) void change(storeId, (drafts) => drafts.load());
  }, [storeId, change]);
  return [storeId ? known[storeId] : NONE, change] as const;
}
