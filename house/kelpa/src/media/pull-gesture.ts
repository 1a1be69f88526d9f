// These distances are all in px.
const MIN_MOVE = 8;
/** The style sheet of XPullToRefresh has the same number. */
const REFRESH_DISTANCE = 56;
const MAX_DISTANCE = 96;
/** With more, the content follows the finger less. */
const RESISTANCE = 120;

/** The further the finger goes, the less the content follows. */
const getPullDistance = (distance: number) =>
  Math.max(0, MAX_DISTANCE * (1 - Math.exp(-distance / RESISTANCE)));

/** A move sideways is a swipe, one upwards scrolling, and a short one says nothing yet. */
function getDirection(dx: number, dy: number): 'pull' | 'other' | undefined {
  if (Math.max(Math.abs(dx), Math.abs(dy)) < MIN_MOVE) return undefined;
  return dy > Math.abs(dx) ? 'pull' : 'other';
}

/** Whether everything that scrolls around the touched element stands at its very top. */
function isAtTop(touched: EventTarget | null): boolean {
  for (let element = touched as Element | null; element; element = element.parentElement) {
    if (element.scrollTop > 0) return false;
  }
  return true;
}

interface PullHandlers {
  /** @param distance how far the content has come down, in px */
  onMove(distance: number): void;
  onRelease(): void;
  /** Called after `onRelease`, if the content was far enough down. */
  onRefresh(): void;
}

/** @returns a function that removes the listeners */
export function listenToPull(
  area: HTMLElement,
  { onMove, onRelease, onRefresh }: PullHandlers,
): () => void {
  let start: { x: number; y: number } | undefined;
  /** Nothing while nobody pulls. */
  let distance: number | undefined;

  const begin = (x: number, y: number, touched: EventTarget | null) => {
    start = isAtTop(touched) ? { x, y } : undefined;
  };
  const move = (x: number, y: number) => {
    if (!start) return false;
    const down = y - start.y;
    if (distance === undefined) {
      const direction = getDirection(x - start.x, down);
      if (direction === 'other') start = undefined;
      if (direction !== 'pull') return false;
    }
    distance = getPullDistance(down);
    onMove(distance);
    return true;
  };
  const end = () => {
    start = undefined;
    if (distance === undefined) return false;
    const isFarEnough = distance >= REFRESH_DISTANCE;
    distance = undefined;
    onRelease();
    if (isFarEnough) onRefresh();
    return true;
  };

  const controller = new AbortController();
  const { signal } = controller;
  area.addEventListener(
    'touchstart',
    ({ touches: [touch], target }) => touch && begin(touch.clientX, touch.clientY, target),
    { signal, passive: true },
  );
  area.addEventListener(
    'touchmove',
    (event) => {
      const [touch] = event.touches;
      // The page must not scroll or bounce as well.
      if (touch && move(touch.clientX, touch.clientY) && event.cancelable) event.preventDefault();
    },
    { signal, passive: false },
  );
  area.addEventListener('touchend', end, { signal });
  area.addEventListener('touchcancel', end, { signal });

  // For the app in a browser.
  area.addEventListener(
    'mousedown',
    ({ button, clientX, clientY, target }) => button === 0 && begin(clientX, clientY, target),
    { signal },
  );
  area.addEventListener('dragstart', (event) => start && event.preventDefault(), { signal });
  window.addEventListener('mousemove', (event) => move(event.clientX, event.clientY), { signal });
  window.addEventListener(
    'mouseup',
    () => {
      if (!end()) return;
      // Letting go of a pull is no click on what lies under the mouse.
      const stopClick = (event: Event) => event.stopPropagation();
      window.addEventListener('click', stopClick, true);
      setTimeout(() => window.removeEventListener('click', stopClick, true));
    },
    { signal },
  );
  return () => controller.abort();
}
