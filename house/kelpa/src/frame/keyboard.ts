import { keepNoticesClear } from '../feedback/snackbar';
import { fieldInUse } from '../field-in-use';
import { keyboardHeight } from '../keyboard-height';

let isWatching = false;

/**
 * Keeps the field in use above the phone's keyboard. On some phones the keyboard makes the app's window smaller, on
 * others it lies over the app: then the style variable `--keyboard` holds its height, for all that stands at the lower
 * edge. `data-low` marks the document when little of it is left in sight.
 */
export function watchKeyboard() {
  if (isWatching) return;
  isWatching = true;
  window.visualViewport?.addEventListener('resize', makeRoom);
  for (const sign of ['focus', 'blur']) window.addEventListener(sign, follow, true);
  makeRoom();
}

/** How long a keyboard takes to come or go, in ms. */
const MOVING = 300;
let looking: ReturnType<typeof setInterval> | undefined;

/**
 * Looks at the keyboard's height again and again, as long as there may be a keyboard. An iPhone that was in another app
 * doesn't always tell when the keyboard comes or goes.
 */
function follow() {
  clearInterval(looking);
  looking = setInterval(look, MOVING);
}

function look() {
  // With the same keyboard the page must not move: the user may be scrolling through what a search has found.
  if (keyboardHeight() !== keyboard) makeRoom();
  if (!fieldInUse()) clearInterval(looking);
}

/** The height of the keyboard that the page has made room for, in px. */
let keyboard = 0;
/** With less height than this, in px, a header that stays in sight would take too much of it. */
const LOW = 400;

/** Fits the page to the keyboard of this moment. */
function makeRoom() {
  const { visualViewport: seen, innerHeight } = window;
  // While the user has enlarged the page, the part in sight is smaller without any keyboard.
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
