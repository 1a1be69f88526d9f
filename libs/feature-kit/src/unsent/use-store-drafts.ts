import type { StoreDrafts } from '@mobile/platform';
import { useCallback, useEffect, useState } from 'react';

/** Where no store is chosen. */
const NONE: never[] = [];

type Run<Draft> = (drafts: StoreDrafts<Draft>) => Promise<Draft[]>;

/** What the chosen store hasn't sent yet, or nothing until it is known, and a function that changes it. */
export function useStoreDrafts<Draft>(
  draftsOf: (storeId: string) => StoreDrafts<Draft>,
  storeId: string,
) {
  const [known, setKnown] = useState<Draft[]>();
  const change = useCallback(
    async (run: Run<Draft>) => setKnown(await run(draftsOf(storeId))),
    [draftsOf, storeId],
  );
  useEffect(() => {
    if (storeId) void change((drafts) => drafts.load());
  }, [storeId, change]);
  return [storeId ? known : NONE, change] as const;
}
