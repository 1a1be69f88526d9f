/** A dialog, or the overlay of a blocking wait. */
interface Layer {
  element: HTMLElement;
  onEscape?(): void;
  previousFocus: Element | null;
  staysOnTop: boolean;
}

/** Marks what stays within reach beside any layer. */
export const ALWAYS_REACHABLE = 'data-always-reachable';

/** Lowest first. The overlay stays above dialogs that open later. */
const layers: Layer[] = [];

/**
 * Gives a new layer the focus, and puts everything beside it in its parent element out of reach of taps, keys and
 * screen readers. The returned function undoes both.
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
    // The focus is nowhere if the element that had it is gone or disabled.
    const hadFocus =
      element.contains(document.activeElement) || isUnfocused(document.activeElement);
    layers.splice(layers.indexOf(layer), 1);
    if (layers.length === 0) document.removeEventListener('keydown', closeOnEscape);
    updateInert(parentElement);
    // Layers opened from this one now give the focus back to where this one got it from.
    for (const other of layers) {
      if (element.contains(other.previousFocus)) other.previousFocus = layer.previousFocus;
    }
    if (hadFocus) restoreFocus(layer.previousFocus);
  };
}

/** Leaves only the parent's highest layer within reach or, without any layer, everything. */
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
  // That element may be gone, or out of reach below another layer.
  if (document.activeElement !== previousFocus || isUnfocused(previousFocus))
    getTopLayer()?.element.focus();
}

/** The highest visible layer: a dialog is hidden with its page when another page lies over that. */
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
