import { historyKey } from './history-entry';

interface Tap {
  control: Element;
  /** A button can change its meaning between the two taps, from "Selecionar itens" to "Cancelar". */
  name: string;
  /** The history entry of the page that was tapped. */
  entry?: string;
  /** In milliseconds, by the clock of the events. */
  at: number;
  x: number;
  y: number;
}

/** Phones don't tell that a tap is the second of two. Android's own views take it for one within this time. */
const DOUBLE_TAP_MS = 300;
/** Nobody sees a new page and taps on it so fast. Who knows the way taps soon after, and means it. */
const REACTION_MS = 200;
/** How far the finger wanders between the two taps. */
const MAX_DISTANCE_PX = 30;

const CONTROLS =
  'button, a, input, select, textarea, summary, [role=button], [role=checkbox], [role=radio], [role=switch], [role=tab]';

/** A tap on a label is meant for its field. */
function controlOf(target: Element): Element {
  const label = target.closest('label');
  if (label) return label.control ?? label;
  return target.closest(CONTROLS) ?? target;
}

const nameOf = (control: Element): string =>
  control.getAttribute('aria-label') ?? control.textContent ?? '';

/** Attributes by which the tapped button is locked. With good reception it may be free again before the second tap. */
const LOCK_ATTRIBUTES = ['disabled', 'aria-disabled'];
/** Attributes that a tap changes anywhere in its row. The second would undo a choice, or close what has opened. */
const STATE_ATTRIBUTES = ['aria-checked', 'aria-expanded', 'aria-pressed'];

/** What is watched for such changes: the whole row of a checkbox, since people tap anywhere on it. */
const surroundings = (control: Element): Element =>
  control.closest('li, [role=listitem]') ?? control;

/**
 * Covers the screen while something is sent. If that fails at once, the overlay has gone again before the second tap,
 * which would send it once more.
 */
const isOverlay = (node: Node) => node instanceof Element && node.matches('[aria-busy=true]');

/** Pages and lists have this animation in their styles. It ends once they are drawn. */
const isComingUp = (it: Animation | AnimationEvent) =>
  'animationName' in it && it.animationName === 'come-up';

/**
 * Ignores the second tap of people who tap twice out of habit. Pages change at once and rows move up, so that tap could
 * fall on a button that nobody has seen. It counts only on the same control as the first tap, and if the first has had
 * no effect yet.
 */
export function dropSecondTaps(): void {
  let first: Tap | undefined;
  let isTouch = false;
  /** An iPhone dates the click later: only once the page is free for it, and a new page may take long to draw. */
  let fingerDownAt = 0;
  let hadEffect = false;
  const effectObserver = new MutationObserver((changes) => {
    hadEffect ||= changes.some(
      ({ target, attributeName, addedNodes }) =>
        target === first?.control ||
        STATE_ATTRIBUTES.includes(attributeName ?? '') ||
        [...addedNodes].some(isOverlay),
    );
  });

  /** When each page or list was last drawn. Slow phones draw it long after the tap, and nobody has seen it before. */
  const drawnAt = new WeakMap<EventTarget, number>();
  const timeSince = (at = Number.NEGATIVE_INFINITY) => fingerDownAt - at;

  function isOnSomethingNew({ target }: MouseEvent): boolean {
    for (let it = target as Element | null; it; it = it.parentElement) {
      if (timeSince(drawnAt.get(it)) < REACTION_MS || it.getAnimations().some(isComingUp))
        return true;
    }
    return false;
  }

  const isSecondOf = ({ at, x, y }: Tap, event: MouseEvent) =>
    isTouch
      ? Math.hypot(event.clientX - x, event.clientY - y) < MAX_DISTANCE_PX &&
        (timeSince(at) < DOUBLE_TAP_MS || isOnSomethingNew(event))
      : event.detail > 1;

  /** Whether the finger falls on something new, or on what the first tap has changed. */
  function isUnseen(event: MouseEvent): boolean {
    if (!first || !isSecondOf(first, event) || !(event.target instanceof Element)) return false;
    const control = controlOf(event.target);
    const isSame =
      control === first.control && nameOf(control) === first.name && historyKey() === first.entry;
    return !isSame || hadEffect;
  }

  function onClick(event: MouseEvent): void {
    // Keys and scripts press buttons, too.
    if (!event.isTrusted || event.detail === 0 || !(event.target instanceof Element)) return;
    if (isUnseen(event)) {
      event.preventDefault();
      event.stopImmediatePropagation();
    } else if (!first || !isSecondOf(first, event)) {
      const control = controlOf(event.target);
      const { timeStamp: at, clientX: x, clientY: y } = event;
      first = { control, name: nameOf(control), entry: historyKey(), at, x, y };
      hadEffect = false;
      effectObserver.disconnect();
      const attributeFilter = [...LOCK_ATTRIBUTES, ...STATE_ATTRIBUTES];
      effectObserver.observe(surroundings(control), { attributeFilter, subtree: true });
      effectObserver.observe(document.body, { childList: true });
    }
  }
  window.addEventListener(
    'pointerdown',
    (event) => {
      isTouch = event.pointerType === 'touch';
      fingerDownAt = event.timeStamp;
    },
    true,
  );
  // Before the click, a field takes the focus, and the keyboard would come up.
  window.addEventListener(
    'mousedown',
    (event) => {
      if (isUnseen(event)) event.preventDefault();
    },
    true,
  );
  window.addEventListener('click', onClick, true);
  window.addEventListener('animationend', (event) => {
    if (event.target && isComingUp(event)) drawnAt.set(event.target, event.timeStamp);
  });
}
