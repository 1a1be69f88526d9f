import { makeModal } from './layers';
import styles from './overlay.module.css';

interface Overlay {
  element: HTMLElement;
  endModal(): void;
}

/** Blocks the whole screen while the user has to wait. */
let overlay: Overlay | undefined;

/** Made without React, which would draw the overlay a moment later: it has to catch the very next tap. */
function createOverlay(): Overlay {
  const element = document.createElement('div');
  element.className = styles.root ?? '';
  element.tabIndex = -1;
  element.setAttribute('role', 'status');
  element.setAttribute('aria-busy', 'true');
  element.append(document.createElement('span'));
  document.body.append(element);
  return { element, endModal: makeModal(element, { staysOnTop: true }) };
}

/** A page in the background paints nothing, and so would keep its caller waiting. */
const MAX_PAINT_WAIT_MS = 300;

const waitForPaint = () =>
  new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, MAX_PAINT_WAIT_MS);
    requestAnimationFrame(() => {
      clearTimeout(timer);
      setTimeout(resolve);
    });
  });

export const loading = {
  /** Ends once the overlay can be seen. Only work that keeps the processor busy needs to wait for that. */
  show({ text = '' }: { text?: string } = {}): Promise<void> {
    overlay ??= createOverlay();
    const label = overlay.element.firstElementChild;
    if (label) label.textContent = text || 'Carregando...';
    return waitForPaint();
  },
  hide(): void {
    overlay?.endModal();
    overlay?.element.remove();
    overlay = undefined;
  },
};
