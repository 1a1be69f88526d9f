import { preloadModule } from '@mobile/feature-kit';
import { useEffect } from 'react';

// Not every phone's browser knows when it is idle.
const whenIdle = window.requestIdleCallback ?? ((run: () => void) => setTimeout(run, 200));
const AFTER_START = 1000;

/** What can be opened from here loads as soon as the home has nothing else to do. */
export function usePreload(entries: { open: { path: string } }[], isActive: boolean): void {
  const paths = isActive ? entries.map(({ open }) => open.path).join() : '';
  useEffect(() => {
    if (!paths) return;
    const timer = setTimeout(() => {
      for (const path of paths.split(',')) whenIdle(() => preloadModule(path));
    }, AFTER_START);
    return () => clearTimeout(timer);
  }, [paths]);
}
