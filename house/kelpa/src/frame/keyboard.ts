import { keepNoticesClear } from '../feedback/snackbar';
import { fieldInUse } from '../field-in-use';
import { keyboardHeight } from '../keyboard-height';

let isWatching = false;

/**
 * Keeps the field in use above the phone's keyboard. Where that lies over the app instead of making its window
 * smaller, `--keyboard` holds its height, for all that stands at the lower edge. Where it leaves little to be seen,
 * `data-low` marks the document.
 */
export function watchKeyboard() {
  if (isWatching) return;
  isWatching = true;
  window.visualViewport?.addEventListener('resize', makeRoom);
  for (const sign of ['focus', 'blur']) window.addEventListener(sign, follow, true);
  makeRoom();
}

/** In ms: what a keyboard takes to come or go. */
const MOVING = 300;
let looking: ReturnType<typeof setInterval> | undefined;

/**
 * As long as there may be a keyboard, its height is looked at: an iPhone that was in another app doesn't always tell when
 * it comes and goes.
 */
function follow() {
  clearInterval(looking);
  looking = setInterval(look, MOVING);
}

function look() {
  // Else the page stays as it is: the user may have gone on to another field, or be scrolling through what was found.
  if (keyboardHeight() !== keyboard) makeRoom();
  if (!fieldInUse()) clearInterval(looking);
}

/** What there is room for. */
let keyboard = 0;
/** In px; a header that stays would take too much of less. */
const LOW = 400;

function makeRoom() {
  const { visualViewport: seen, innerHeight } = window;
  if (!seen || seen.scale > 1) return;
  keyboard = keyboardHeight();
  const { documentElement: root } = document;
  // Every element is styled anew when the root's variables change, which most starts can do without.
  if (keyboard) root.style.setProperty('--keyboard', `${keyboard}px`);
  else root.style.removeProperty('--keyboard');
  root.toggleAttribute('data-low', innerHeight - keyboard < LOW);
  // The system may have pushed the whole app up to show the field.
  if (keyboard) window.scrollTo(0, 0);
  fieldInUse()?.scrollIntoView({ block: 'nearest' });
  keepNoticesClear();
}
