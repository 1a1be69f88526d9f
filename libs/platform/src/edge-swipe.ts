/** How near to the left edge the finger comes down, and how far it goes, in px. */
const EDGE = 24;
const MIN_DISTANCE = 64;

/** Whether the finger may want to bring a row back that was scrolled sideways. */
function isInScrolledRow(touched: EventTarget | null): boolean {
  for (let element = touched as Element | null; element; element = element.parentElement) {
    if (element.scrollLeft > 0) return true;
  }
  return false;
}

/**
 * Calls `onSwipe` for a finger that goes sideways from the screen's left edge. On an iPhone, people go back in this way,
 * wherever they are. The web view's own swipe is off, and Ionic's would skip a module's own pages.
 */
export function listenToEdgeSwipe(onSwipe: () => void): void {
  // Its numbers, not the touch: Safari may use that again for the next event.
  // `farthest` is how far it has gone up or down since: who scrolls there and back ends near the start.
  let start: { x: number; y: number; farthest: number } | undefined;
  const options = { capture: true, passive: true };
  document.addEventListener(
    'touchstart',
    ({ touches, target }) => {
      const finger = touches.length === 1 ? touches[0] : undefined;
      const isAtEdge = finger && finger.clientX <= EDGE && !isInScrolledRow(target);
      start = isAtEdge ? { x: finger.clientX, y: finger.clientY, farthest: 0 } : undefined;
    },
    options,
  );
  document.addEventListener(
    'touchmove',
    ({ changedTouches }) => {
      const finger = changedTouches[0];
      if (!start || !finger) return;
      start.farthest = Math.max(start.farthest, Math.abs(finger.clientY - start.y));
    },
    options,
  );
  document.addEventListener(
    'touchend',
    ({ changedTouches }) => {
      const finger = changedTouches[0];
      if (!start || !finger) return;
      const right = finger.clientX - start.x;
      const isSideways = right > 2 * start.farthest;
      start = undefined;
      if (right >= MIN_DISTANCE && isSideways) onSwipe();
    },
    options,
  );
  // The finger marks a text, or moves the caret.
  document.addEventListener('selectionchange', () => {
    start = undefined;
  });
}
