/** Something that covers the page: a dialog, or the overlay of a blocking wait. */
interface Layer {
  element: HTMLElement;
  onEscape?(): void;
  cameFrom: Element | null;
  isOverlay: boolean;
}

/** Marks what stays within reach beside any layer. */
export const ALWAYS_REACHABLE = 'data-always-reachable';

/**
 * The open dialogs and the overlay of a blocking wait, lowest first. The overlay stays above dialogs that open later.
 */
const layers: Layer[] = [];

/**
 * Gives a new layer the focus. Everything beside it in its parent element is out of reach from now on, for taps, keys
 * and screen readers. The function that it returns ends that, and gives the focus back to where it was.
 */
export function coverRest(
  element: HTMLElement,
  { onEscape, isOverlay = false }: { onEscape?(): void; isOverlay?: boolean } = {},
): () => void {
  const layer = { element, onEscape, isOverlay, cameFrom: document.activeElement };
  const overlayAt = layers.findIndex((other) => other.isOverlay);
  layers.splice(isOverlay || overlayAt < 0 ? layers.length : overlayAt, 0, layer);
  if (layers.length === 1) document.addEventListener('keydown', closeOnEscape);
  const { parentElement } = element;
  seal(parentElement);
  element.focus({ preventScroll: true });

  return () => {
    // The focus is nowhere if the element that had it is gone or was disabled since.
    const hadFocus = element.contains(document.activeElement) || isNowhere(document.activeElement);
    layers.splice(layers.indexOf(layer), 1);
    if (layers.length === 0) document.removeEventListener('keydown', closeOnEscape);
    seal(parentElement);
    // A layer that was opened from this one now gives the focus back to where this one came from.
    for (const other of layers) {
      if (element.contains(other.cameFrom)) other.cameFrom = layer.cameFrom;
    }
    if (hadFocus) giveBackFocus(layer.cameFrom);
  };
}

/** Leaves only the highest layer in this parent within reach. Without any layer, all is within reach again. */
function seal(parent: HTMLElement | null) {
  if (!parent) return;
  const top = layers.filter(({ element }) => element.parentElement === parent).at(-1);
  for (const child of parent.children) {
    if (!(child instanceof HTMLElement) || child.hasAttribute(ALWAYS_REACHABLE)) continue;
    child.inert = top !== undefined && child !== top.element;
  }
}

const isNowhere = (element: Element | null) => !element || element === document.body;

function giveBackFocus(cameFrom: Element | null) {
  if (cameFrom instanceof HTMLElement) cameFrom.focus({ preventScroll: true });
  // That element may be gone, or out of reach below another layer. Then the highest layer gets the focus.
  if (document.activeElement !== cameFrom || isNowhere(cameFrom)) topLayer()?.element.focus();
}

/** The highest layer that can be seen. A dialog is hidden together with its page, when another page lies over that. */
const topLayer = () =>
  layers
    .filter(({ element }) => element.getClientRects().length > 0 && !element.closest('[inert]'))
    .at(-1);

function closeOnEscape(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.isComposing || event.defaultPrevented) return;
  const top = topLayer();
  if (!top) return;
  event.preventDefault();
  top.onEscape?.();
}
