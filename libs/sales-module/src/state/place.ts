import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { useLocation } from 'react-router-dom';
import { idsOf, readPath } from '../path/read-path';
import type { Place } from '../settings';
import type { HistoryEntry } from '../storage/history';
import type { Session } from './session';

/** While another module lies on top, this one stays where it was. */
function useOwnPath(root: string): string {
  const { pathname } = useLocation();
  const own = useRef(pathname);
  if (pathname.startsWith(root)) own.current = pathname;
  return own.current;
}

const isSame = (a: HistoryEntry[], b: HistoryEntry[]) =>
  a === b || JSON.stringify(a) === JSON.stringify(b);

/** Where the module is. A new path brings the choices made on the way there, and never those from before. */
export function usePlace(session: Session): {
  place: Place;
  fetchAllHistoryContext(): Promise<void>;
} {
  const path = useOwnPath(session.settings.path);
  const [at, setAt] = useState({ path, histContext: session.history() });
  const now = at.path === path ? at : { path, histContext: session.history() };
  if (now !== at) setAt(now);

  const fetchAllHistoryContext = useCallback(async () => {
    const histContext = await session.loadHistory();
    setAt((it) => (isSame(it.histContext, histContext) ? it : { ...it, histContext }));
  }, [session]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: read again on every path
  useEffect(() => void fetchAllHistoryContext(), [fetchAllHistoryContext, path]);

  const { histContext } = now;
  const place = useMemo(
    () => ({ path, url: readPath(path), ids: idsOf(path), histContext }),
    [path, histContext],
  );
  return { place, fetchAllHistoryContext };
}
