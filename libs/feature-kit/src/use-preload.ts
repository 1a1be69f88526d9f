import { useEffect } from 'react';
import { preloadModule } from './joined-modules';
import { whenIdle } from './when-idle';

/** Long enough for the screen itself to be done with what it asks for. */
const SETTLED = 300;

const idle = () => new Promise<void>((resolve) => whenIdle(() => resolve()));

/**
 * What can be opened from a screen loads as soon as that screen has nothing else to do: one after the other, so that
 * what is opened meanwhile has the line and the processor to itself.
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
    }, SETTLED);
    return () => {
      isLeft = true;
      clearTimeout(timer);
    };
  }, [paths]);
}
