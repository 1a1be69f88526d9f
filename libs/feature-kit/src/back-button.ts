import { useEffect, useRef } from 'react';

interface BackButtonEvent extends Event {
  detail: { register(priority: number, handler: (next: () => void) => void): void };
}

const handlers: { run(): void }[] = [];
const PRIORITY = 10;

function onBackButton(event: Event) {
  (event as BackButtonEvent).detail.register(PRIORITY, () => handlers.at(-1)?.run());
}

/** The phone's back button. Of all handlers on screen only the newest runs. */
export function useBack(handler: () => void, active = true): void {
  const latest = useRef(handler);
  latest.current = handler;
  useEffect(() => {
    if (!active) return;
    const entry = { run: () => latest.current() };
    if (!handlers.length) document.addEventListener('ionBackButton', onBackButton);
    handlers.push(entry);
    return () => {
      handlers.splice(handlers.indexOf(entry), 1);
      if (!handlers.length) document.removeEventListener('ionBackButton', onBackButton);
    };
  }, [active]);
}
