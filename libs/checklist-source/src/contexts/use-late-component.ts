import { whenIdle } from '@mobile/feature-kit';
import { type ComponentType, useEffect, useState } from 'react';

/** Long enough for the home screen to be done with what it asks for. */
const SETTLED = 300;
const RETRY_DELAY = 5000;

/** What no screen waits for: its code comes once the app has nothing else to do. */
export function useLateComponent(
  load: () => Promise<{ default: ComponentType }>,
): ComponentType | undefined {
  const [Component, setComponent] = useState<ComponentType>();
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const fetch = () =>
      load().then(
        (file) => setComponent(() => file.default),
        () => tryAfter(RETRY_DELAY),
      );
    const tryAfter = (delay: number) => {
      timer = setTimeout(() => whenIdle(fetch), delay);
    };
    tryAfter(SETTLED);
    return () => clearTimeout(timer);
  }, [load]);
  return Component;
}
