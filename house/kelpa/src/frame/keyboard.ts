let isWatching = false;

/**
 * Keeps the field in use above the phone's keyboard. Where that lies over the app instead of making its window
 * smaller, `--keyboard` holds its height, for all that stands at the lower edge.
 */
export function watchKeyboard() {
  if (isWatching) return;
  isWatching = true;
  window.visualViewport?.addEventListener('resize', makeRoom);
}

const LEAST_HEIGHT = 80;

function makeRoom() {
  const { visualViewport: seen, innerHeight } = window;
  if (!seen || seen.scale > 1) return;
  const covered = innerHeight - seen.height;
  const keyboard = covered > LEAST_HEIGHT ? covered : 0;
  document.documentElement.style.setProperty('--keyboard', `${keyboard}px`);
  // The system may have pushed the whole app up to show the field.
  if (keyboard) window.scrollTo(0, 0);
  const field = document.activeElement;
  if (field?.matches('input, textarea')) field.scrollIntoView({ block: 'nearest' });
}
