import { useMemo, useRef } from 'react';
import { useLocation } from 'react-router-dom';
import { idsOf, readAddress, readPath } from '../screen/address';
import type { Place } from '../settings';

/** The module's last own path. Another module can lie on top, and has the browser's address then. */
function useOwnPath(root: string): string {
  const { pathname } = useLocation();
  const own = useRef(pathname);
  if (pathname.startsWith(root)) own.current = pathname;
  return own.current;
}

/** The address that the module is at. `root` is the module's own path. */
export function usePlace(root: string): Place {
  const path = useOwnPath(root);
  return useMemo(
    () => ({ path, url: readPath(path), ids: idsOf(path), address: readAddress(path) }),
    [path],
  );
}
