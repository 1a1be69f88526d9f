import { useEffect } from 'react';
import { preloadModule } from './module-registry';
import { whenIdle } from './when-idle';

/** Long enough for the screen itself to get what it asks for. */
const PRELOAD_DELAY_MS = 300;

const idle = () => new Promise<void>((resolve) => whenIdle(() => resolve()));

/**
 * Loads the code of what can be opened from a screen once that has nothing else to do, one module after the other: so
 * one that the user opens meanwhile has the line and the processor to itself.
 */
export function usePreload(entries: { open: { path: string } }[], isActive = true): void {
  const paths = isActive ? entries.map(({ open }) => open.path).join() : '';
  useEffect(() => {
    if (!paths) return;
    let isLeft = false;
    const timer = setTimeout(async () => {
      for (const path of paths.split(',')) {
        await idle();
        if (isLeft) return;
        await preloadModule(path);
      }
    }, PRELOAD_DELAY_MS);
    return () => {
      isLeft = true;
      clearTimeout(timer);
    };
  }, [paths]);
}
