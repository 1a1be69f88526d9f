import { createRoot, type Root } from 'react-dom/client';
import { getFocusedField } from '../focused-field';
import { getKeyboardHeight } from '../keyboard-height';
import { getDockedHeight } from './docked-height';
import { ALWAYS_REACHABLE } from './layers';
import { getBottomOffset, getTopOffset, type VerticalRange } from './notice-position';
import { addNotice, type Notice, type NoticeType, type VisibleNotice } from './notices';
import { Snackbars } from './Snackbars';

let container: { element: HTMLElement; root: Root } | undefined;
let visibleNotices: VisibleNotice[] = [];
let lastId = 0;

/**
 * Outside of all pages, since notices outlive them and come before the first one. They can be closed while a dialog
 * covers the page, too.
 */
function createContainer() {
  const element = document.createElement('div');
  element.setAttribute(ALWAYS_REACHABLE, '');
  document.body.append(element);
  for (const event of ['focusin', 'input']) document.addEventListener(event, positionForField);
  return { element, root: createRoot(element) };
}

/** Of the field in use, with the label above it. */
function getFieldRange(): VerticalRange | undefined {
  const field = getFocusedField();
  if (!field) return undefined;
  const boxes = [field, ...(field.labels ?? [])].map((part) => part.getBoundingClientRect());
  return {
    top: Math.min(...boxes.map(({ top }) => top)),
    bottom: Math.max(...boxes.map(({ bottom }) => bottom)),
  };
}

/** The notices' height at one edge, without the movement by which they slide in. */
function measureNotices(placement: 'top' | 'bottom'): number {
  const notices = container?.element.querySelectorAll<HTMLElement>(
    `[data-placement="${placement}"] > *`,
  );
  const ends = [...(notices ?? [])].flatMap((it) => [it.offsetTop, it.offsetTop + it.offsetHeight]);
  return ends.length > 0 ? Math.max(...ends) - Math.min(...ends) : 0;
}

/** Keeps the notices off the buttons of a page or dialog, and off the field in use. */
export function positionNotices() {
  if (!container || visibleNotices.length === 0) return;
  const visibleHeight = window.innerHeight - getKeyboardHeight();
  const field = getFieldRange();
  const takenBelow = getBottomOffset(getDockedHeight(), {
    visibleHeight,
    height: measureNotices('bottom'),
    field,
  });
  const takenAbove = getTopOffset({ visibleHeight, height: measureNotices('top'), field });
  container.element.style.setProperty('--taken-below', `${takenBelow}px`);
  container.element.style.setProperty('--taken-above', `${takenAbove}px`);
}

/** Only for fields: when a button takes the focus, a notice could slide under the finger. */
function positionForField() {
  if (getFocusedField()) positionNotices();
}

let dockObserver: ResizeObserver | undefined;

/**
 * Keeps the notices above `docked`, a dialog or the buttons at a page's end, whenever that comes, goes or changes in
 * size: a notice of one page often still stands on the next.
 */
export function moveNoticesWith(docked: HTMLElement | null): (() => void) | undefined {
  if (!docked) return undefined;
  dockObserver ??= new ResizeObserver(positionNotices);
  dockObserver.observe(docked);
  return () => {
    dockObserver?.unobserve(docked);
    // A dialog that closes leaves its room to the notices.
    queueMicrotask(positionNotices);
  };
}

/** Puts these notices in place of those that stand, and tells each one that is gone. */
function showNotices(notices: VisibleNotice[]) {
  const gone = visibleNotices.filter(({ id }) => !notices.some((notice) => notice.id === id));
  visibleNotices = notices;
  container ??= createContainer();
  container.root.render(
    <Snackbars notices={visibleNotices} onClose={remove} onDrawn={positionNotices} />,
  );
  for (const notice of gone) notice.onClose?.();
}

const remove = (id: number) => showNotices(visibleNotices.filter((notice) => notice.id !== id));

function open(notice: Notice & { type: NoticeType }) {
  showNotices(addNotice(visibleNotices, { ...notice, id: ++lastId }));
}

const createOpener = (type: NoticeType) => (notice: Notice) => open({ ...notice, type });

export const snackbar = {
  open,
  error: createOpener('error'),
  success: createOpener('success'),
  warning: createOpener('warning'),
  info: createOpener('info'),
  /** Goes when any other notice comes, and at the latest after its `duration`. */
  loading: createOpener('loading'),
};
