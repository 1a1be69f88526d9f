import { keepNoticesClear } from '../feedback/snackbar';
import { fieldInUse } from '../field-in-use';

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
  makeRoom();
}

const LEAST_HEIGHT = 80;
/** In px; a header that stays would take too much of less. */
const LOW = 400;

function makeRoom() {
  const { visualViewport: seen, innerHeight } = window;
  if (!seen || seen.scale > 1) return;
  const covered = innerHeight - seen.height;
  const keyboard = covered > LEAST_HEIGHT ? covered : 0;
  const { documentElement: root } = document;
  // Every element is styled anew when the root's variables change, which most starts can do without.
  if (keyboard) root.style.setProperty('--keyboard', `${keyboard}px`);
  else root.style.removeProperty('--keyboard');
  root.toggleAttribute('data-low', seen.height < LOW);
  // The system may have pushed the whole app up to show the field.
  if (keyboard) window.scrollTo(0, 0);
  fieldInUse()?.scrollIntoView({ block: 'nearest' });
  keepNoticesClear();
}
