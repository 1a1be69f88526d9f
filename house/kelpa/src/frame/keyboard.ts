import { positionNotices } from '../feedback/snackbar';
import { getFocusedField } from '../focused-field';
import { getKeyboardHeight } from '../keyboard-height';

let isWatching = false;

/**
 * On some phones the keyboard makes the app's window smaller. On others it lies over the app: then the style variable
 * `--keyboard` has its height, for all that stands at the lower edge.
 * `data-low` marks the document when little height is left.
 */
export function keepFieldAboveKeyboard() {
  if (isWatching) return;
  isWatching = true;
  window.visualViewport?.addEventListener('resize', adjustToKeyboard);
  for (const event of ['focus', 'blur']) window.addEventListener(event, startPolling, true);
  adjustToKeyboard();
}

/** As long as a keyboard takes to come or go. */
const POLL_INTERVAL_MS = 300;
let pollTimer: ReturnType<typeof setInterval> | undefined;

/** An iPhone that was in another app doesn't always tell when the keyboard comes or goes. */
function startPolling() {
  clearInterval(pollTimer);
  pollTimer = setInterval(pollKeyboard, POLL_INTERVAL_MS);
}

function pollKeyboard() {
  // With the same keyboard the page must not move: the user may be scrolling through what a search has found.
  if (getKeyboardHeight() !== adjustedHeight) adjustToKeyboard();
  if (!getFocusedField()) clearInterval(pollTimer);
}

/** The keyboard's height for which the page has made room, in px. */
let adjustedHeight = 0;
/** With less height, in px, a header that stays in sight would take too much. */
const LOW_HEIGHT = 400;

function adjustToKeyboard() {
  const { visualViewport, innerHeight } = window;
  // An enlarged page shows a smaller part of itself without any keyboard.
  if (!visualViewport || visualViewport.scale > 1) return;
  adjustedHeight = getKeyboardHeight();
  const { documentElement: root } = document;
  // Any change of the root's variables styles every element anew: most starts do without.
  if (adjustedHeight) root.style.setProperty('--keyboard', `${adjustedHeight}px`);
  else root.style.removeProperty('--keyboard');
  root.toggleAttribute('data-low', innerHeight - adjustedHeight < LOW_HEIGHT);
  // The system may have pushed the whole app up to show the field.
  if (adjustedHeight) window.scrollTo(0, 0);
  getFocusedField()?.scrollIntoView({ block: 'nearest' });
  positionNotices();
}
