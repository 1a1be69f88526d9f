import { salesStorage } from './sales-storage';

/** Pixels. */
const NEAR = 25;
let frame = 0;

interface Scrolled {
  ev: { currentTarget: Pick<Element, 'scrollTop' | 'scrollHeight' | 'clientHeight'> };
  callback(): void;
}

/**
 * Keeps how far a list was read, and calls back near its end. Both functions are for other apps: this app's lists keep
 * their place by themselves.
 */
export function handleScroll({ ev, callback }: Scrolled): void {
  const { scrollTop, scrollHeight, clientHeight } = ev.currentTarget;
  cancelAnimationFrame(frame);
  frame = requestAnimationFrame(() => void salesStorage.set('scrollPosition', scrollTop));
  if (scrollTop + clientHeight >= scrollHeight - NEAR) callback();
}

/** Leads back to where a list was last read. */
export async function restorePositionScroll({ current }: { current: Element | null }) {
  const top = Math.trunc(Number(await salesStorage.get('scrollPosition')));
  if (current && top) current.scrollTo({ top });
}
