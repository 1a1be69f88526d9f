import { useEffect } from 'react';
import { preloadModule } from './joined-modules';

/** Long enough for the screen itself to be done with what it asks for. */
const SETTLED = 300;

// Not every phone's browser knows when it is idle.
const whenIdle = globalThis.requestIdleCallback ?? ((run: () => void) => setTimeout(run, 200));

/** What can be opened from a screen loads as soon as that screen has nothing else to do. */
export function usePreload(entries: { open: { path: string } }[], isActive = true): void {
  const paths = isActive ? entries.map(({ open }) => open.path).join() : '';
  useEffect(() => {
    if (!paths) return;
    const timer = setTimeout(() => {
      for (const path of paths.split(',')) whenIdle(() => preloadModule(path));
    }, SETTLED);
    return () => clearTimeout(timer);
  }, [paths]);
}
