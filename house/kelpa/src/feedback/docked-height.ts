import { getKeyboardHeight } from '../keyboard-height';

/** Room for as many notices as can stand at once, in px. */
const NOTICES_HEIGHT = 200;

/** Together with what floats above it. */
function getDockHeight(dock: Element): number {
  const parts = [dock, ...dock.children].filter((part) => part.clientHeight > 0);
  const tops = parts.map((part) => part.getBoundingClientRect().top);
  return Math.max(0, dock.getBoundingClientRect().bottom - Math.min(...tops));
}

/**
 * What notices leave free at the lower edge, in px: on a page the buttons that are docked there, over a dialog the
 * whole dialog or, if that leaves them too little room, its buttons.
 */
export function getDockedHeight(): number {
  // A page's lower edge, a dialog and a dialog's buttons have this attribute. The last visible one is in use.
  const docks = [...document.querySelectorAll('[data-notices-above]')];
  const buttons = docks.filter((dock) => dock.getClientRects().length > 0).at(-1);
  if (!buttons) return 0;
  const dialog = buttons.parentElement?.closest('[data-notices-above]') ?? buttons;
  const room = window.innerHeight - getKeyboardHeight() - NOTICES_HEIGHT;
  return [dialog, buttons].map(getDockHeight).find((height) => height <= room) ?? 0;
}
