/** In px: how far something must be pulled to start a refresh, and how far it goes at most. */
const FAR = 56;
const LIMIT = 96;

/** How far the content has come down. The further the finger goes, the less it follows. */
const pulledBy = (distance: number) => Math.max(0, LIMIT * (1 - Math.exp(-distance / 120)));

/** A move sideways is a swipe, one upwards is scrolling. A move that is too short says nothing yet. */
function directionOf(dx: number, dy: number): 'pull' | 'other' | undefined {
  if (Math.max(Math.abs(dx), Math.abs(dy)) < 8) return undefined;
  return dy > Math.abs(dx) ? 'pull' : 'other';
}

/** Whether everything that scrolls around the touched element stands at its very top. */
function isAtTop(touched: EventTarget | null): boolean {
  for (let element = touched as Element | null; element; element = element.parentElement) {
    if (element.scrollTop > 0) return false;
  }
  return true;
}

interface Pull {
  /** Gets how far the content has come down, in px, and nothing once the user has let go. */
  onMove(way?: number): void;
  /** Called when the user has let go far enough down. */
  onPulled(): void;
}

/** Follows fingers and mouse over an area until the returned function is called. */
export function followPull(area: HTMLElement, { onMove, onPulled }: Pull): () => void {
  let start: { x: number; y: number } | undefined;
  /** How far the content has come down, in px; nothing while nobody pulls. */
  let way: number | undefined;

  const begin = (x: number, y: number, touched: EventTarget | null) => {
    start = isAtTop(touched) ? { x, y } : undefined;
  };
  const move = (x: number, y: number) => {
    if (!start) return false;
    const down = y - start.y;
    if (way === undefined) {
      const direction = directionOf(x - start.x, down);
      if (direction === 'other') start = undefined;
      if (direction !== 'pull') return false;
    }
    way = pulledBy(down);
    onMove(way);
    return true;
  };
  const end = () => {
    start = undefined;
    if (way === undefined) return false;
    const isFar = way >= FAR;
    way = undefined;
    onMove();
    if (isFar) onPulled();
    return true;
  };

  const stop = new AbortController();
  const { signal } = stop;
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
      const swallow = (event: Event) => event.stopPropagation();
      window.addEventListener('click', swallow, true);
      setTimeout(() => window.removeEventListener('click', swallow, true));
    },
    { signal },
  );
  return () => stop.abort();
}
