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
 * Notices outlive pages and come before the app's first one, so they have a place of their own. They can be closed while
 * a dialog covers the page, too.
 */
function createContainer() {
  const element = document.createElement('div');
  element.setAttribute(ALWAYS_REACHABLE, '');
  document.body.append(element);
  for (const event of ['focusin', 'input']) document.addEventListener(event, positionForField);
  return { element, root: createRoot(element) };
}

/** Where the field in use is, with the label above it. */
function getFieldRange(): VerticalRange | undefined {
  const field = getFocusedField();
  if (!field) return undefined;
  const boxes = [field, ...(field.labels ?? [])].map((part) => part.getBoundingClientRect());
  return {
    top: Math.min(...boxes.map(({ top }) => top)),
    bottom: Math.max(...boxes.map(({ bottom }) => bottom)),
  };
}

/** The height of the notices at one edge. Measured without their movement, since they slide in. */
function measureNotices(placement: 'top' | 'bottom'): number {
  const notices = container?.element.querySelectorAll<HTMLElement>(
    `[data-placement="${placement}"] > *`,
  );
  const ends = [...(notices ?? [])].flatMap((it) => [it.offsetTop, it.offsetTop + it.offsetHeight]);
  return ends.length > 0 ? Math.max(...ends) - Math.min(...ends) : 0;
}

/** Moves the notices, so that they cover neither the buttons of a page or dialog nor the field in use. */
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

/** Only for fields. When a button takes the focus, notices stay where they are, or one could slide under the finger. */
function positionForField() {
  if (getFocusedField()) positionNotices();
}

let dockObserver: ResizeObserver | undefined;

/**
 * Keeps the notices above `docked`, which is a dialog or the row of buttons at a page's end. They move whenever it comes,
 * goes or changes in size: a notice often comes up on one page and still stands on the next one.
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

/** Draws these notices in place of those that stand, and tells each one that is gone. */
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
