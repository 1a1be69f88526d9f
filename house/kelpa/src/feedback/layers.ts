/** Something that covers the page: a dialog, or the overlay of a blocking wait. */
interface Layer {
  element: HTMLElement;
  onEscape?(): void;
  previousFocus: Element | null;
  staysOnTop: boolean;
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
export function makeModal(
  element: HTMLElement,
  { onEscape, staysOnTop = false }: { onEscape?(): void; staysOnTop?: boolean } = {},
): () => void {
  const layer = { element, onEscape, staysOnTop, previousFocus: document.activeElement };
  const overlayIndex = layers.findIndex((other) => other.staysOnTop);
  layers.splice(staysOnTop || overlayIndex < 0 ? layers.length : overlayIndex, 0, layer);
  if (layers.length === 1) document.addEventListener('keydown', closeOnEscape);
  const { parentElement } = element;
  updateInert(parentElement);
  element.focus({ preventScroll: true });

  return () => {
    // The focus is nowhere if the element that had it is gone or was disabled since.
    const hadFocus =
      element.contains(document.activeElement) || isUnfocused(document.activeElement);
    layers.splice(layers.indexOf(layer), 1);
    if (layers.length === 0) document.removeEventListener('keydown', closeOnEscape);
    updateInert(parentElement);
    // A layer that was opened from this one now gives the focus back to where this one came from.
    for (const other of layers) {
      if (element.contains(other.previousFocus)) other.previousFocus = layer.previousFocus;
    }
    if (hadFocus) restoreFocus(layer.previousFocus);
  };
}

/** Leaves only the highest layer in this parent within reach. Without any layer, all is within reach again. */
function updateInert(parent: HTMLElement | null) {
  if (!parent) return;
  const top = layers.filter(({ element }) => element.parentElement === parent).at(-1);
  for (const child of parent.children) {
    if (!(child instanceof HTMLElement) || child.hasAttribute(ALWAYS_REACHABLE)) continue;
    child.inert = top !== undefined && child !== top.element;
  }
}

const isUnfocused = (element: Element | null) => !element || element === document.body;

function restoreFocus(previousFocus: Element | null) {
  if (previousFocus instanceof HTMLElement) previousFocus.focus({ preventScroll: true });
  // That element may be gone, or out of reach below another layer. Then the highest layer gets the focus.
  if (document.activeElement !== previousFocus || isUnfocused(previousFocus))
    getTopLayer()?.element.focus();
}

/** The highest layer that can be seen. A dialog is hidden together with its page, when another page lies over that. */
const getTopLayer = () =>
  layers
    .filter(({ element }) => element.getClientRects().length > 0 && !element.closest('[inert]'))
    .at(-1);

function closeOnEscape(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.isComposing || event.defaultPrevented) return;
  const top = getTopLayer();
  if (!top) return;
  event.preventDefault();
  top.onEscape?.();
}
