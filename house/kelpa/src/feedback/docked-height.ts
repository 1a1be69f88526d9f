import { keyboardHeight } from '../keyboard-height';

/** What the most notices take that stand at once. */
const ROOM = 200;

/** How far it reaches up from the lower edge, with all that floats on it. */
function heightOf(dock: Element): number {
  const parts = [dock, ...dock.children].filter((it) => it.clientHeight > 0);
  const tops = parts.map((part) => part.getBoundingClientRect().top);
  return Math.max(0, dock.getBoundingClientRect().bottom - Math.min(...tops));
}

/**
 * How high what no notice may lie over reaches: the dialog in use or, where it leaves too little room above itself, its
 * buttons; on a page those at its lower edge.
 */
export function dockedHeight(): number {
  const docks = [...document.querySelectorAll('[data-dock]')];
  const buttons = docks.filter((it) => it.getClientRects().length > 0).at(-1);
  if (!buttons) return 0;
  const dialog = buttons.parentElement?.closest('[data-dock]') ?? buttons;
  const room = window.innerHeight - keyboardHeight() - ROOM;
  return [dialog, buttons].map(heightOf).find((height) => height <= room) ?? 0;
}
