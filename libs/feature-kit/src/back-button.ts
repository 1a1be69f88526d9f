import { claimBackButton } from '@mobile/platform';
import { useEffect, useRef } from 'react';

interface BackButtonEvent extends Event {
  detail: { register(priority: number, handler: (next: () => void) => void): void };
}

interface Handler {
  run(): void;
}

const handlers: Handler[] = [];
const PRIORITY = 10;

function onBackButton(event: Event) {
  (event as BackButtonEvent).detail.register(PRIORITY, () => handlers.at(-1)?.run());
}

function join(handler: Handler): () => void {
  claimBackButton();
  if (!handlers.length) document.addEventListener('ionBackButton', onBackButton);
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.indexOf(handler), 1);
    if (!handlers.length) document.removeEventListener('ionBackButton', onBackButton);
  };
}

/** The phone's back button. Of all handlers on screen only the newest runs. */
export function useBack(handler: () => void, active = true): void {
  const latest = useRef(handler);
  latest.current = handler;
  useEffect(() => (active ? join({ run: () => latest.current() }) : undefined), [active]);
}

/** The button does nothing until the function given is called: no tap would get through either. */
export const holdBackButton = (): (() => void) => join({ run: () => {} });
