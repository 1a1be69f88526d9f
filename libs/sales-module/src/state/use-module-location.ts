import { useMemo, useRef } from 'react';
import { useLocation } from 'react-router-dom';
import { parseAddress, parseIds, parsePath } from '../screen/address';
import type { ModuleLocation } from '../settings';

/** The module's last own path. Another module can lie on top, and has the browser's address then. */
function useOwnPath(root: string): string {
  const { pathname } = useLocation();
  const ownPath = useRef(pathname);
  if (pathname.startsWith(root)) ownPath.current = pathname;
  return ownPath.current;
}

/** `root` is the module's own path. */
export function useModuleLocation(root: string): ModuleLocation {
  const path = useOwnPath(root);
  return useMemo(
    () => ({ path, url: parsePath(path), ids: parseIds(path), address: parseAddress(path) }),
    [path],
  );
}
