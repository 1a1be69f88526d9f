import { useMemo, useRef } from 'react';
import { useLocation } from 'react-router-dom';
import { idsOf, readAddress, readPath } from '../screen/address';
import type { Place } from '../settings';

/** While another module lies on top, this one stays where it was. */
function useOwnPath(root: string): string {
  const { pathname } = useLocation();
  const own = useRef(pathname);
  if (pathname.startsWith(root)) own.current = pathname;
  return own.current;
}

/** Where the module is. */
export function usePlace(root: string): Place {
  const path = useOwnPath(root);
  return useMemo(
    () => ({ path, url: readPath(path), ids: idsOf(path), address: readAddress(path) }),
    [path],
  );
}
