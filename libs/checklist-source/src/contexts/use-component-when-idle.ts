import { whenIdle } from '@mobile/feature-kit';
import { type ComponentType, useEffect, useState } from 'react';

/** Meanwhile the home screen asks for what it needs, and nothing else should load. */
const FIRST_DELAY_MS = 300;
const RETRY_DELAY_MS = 5000;

/** Loads a component that no screen waits for, once the app has nothing else to do. */
export function useComponentWhenIdle(
  load: () => Promise<{ default: ComponentType }>,
): ComponentType | undefined {
  const [Component, setComponent] = useState<ComponentType>();
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const fetch = () =>
      load().then(
        (file) => setComponent(() => file.default),
        () => tryAfter(RETRY_DELAY_MS),
      );
    const tryAfter = (delay: number) => {
      timer = setTimeout(() => whenIdle(fetch), delay);
    };
    tryAfter(FIRST_DELAY_MS);
    return () => clearTimeout(timer);
  }, [load]);
  return Component;
}
