import { createRoot, type Root } from 'react-dom/client';
import { fieldInUse } from '../field-in-use';
import { keyboardHeight } from '../keyboard-height';
import { dockedHeight } from './docked-height';
import { ALWAYS_REACHABLE } from './layers';
import { reachAbove, reachBelow, type Span } from './notice-place';
import { type Notice, type NoticeType, type StandingNotice, withNotice } from './notices';
import { Snackbars } from './Snackbars';

let place: { element: HTMLElement; root: Root } | undefined;
/** The notices that can be seen. */
let standing: StandingNotice[] = [];
let lastId = 0;

/** Notices outlive pages and come before the app's first one, so they have a place of their own. */
function makePlace() {
  const element = document.createElement('div');
  element.setAttribute(ALWAYS_REACHABLE, '');
  document.body.append(element);
  for (const sign of ['focusin', 'input']) document.addEventListener(sign, keepFieldClear);
  return { element, root: createRoot(element) };
}

/** Where the field in use is, with the label above it. */
function spanOfField(): Span | undefined {
  const field = fieldInUse();
  if (!field) return undefined;
  const boxes = [field, ...(field.labels ?? [])].map((part) => part.getBoundingClientRect());
  return {
    top: Math.min(...boxes.map(({ top }) => top)),
    bottom: Math.max(...boxes.map(({ bottom }) => bottom)),
  };
}

/** The height of the notices at one edge. Measured without their movement, since they slide in. */
function heightAt(placement: 'top' | 'bottom'): number {
  const notices = place?.element.querySelectorAll<HTMLElement>(
    `[data-placement="${placement}"] > *`,
  );
  const ends = [...(notices ?? [])].flatMap((it) => [it.offsetTop, it.offsetTop + it.offsetHeight]);
  return ends.length > 0 ? Math.max(...ends) - Math.min(...ends) : 0;
}

/** Moves the notices, so that they cover neither the buttons of a page or dialog nor the field in use. */
export function keepNoticesClear() {
  if (!place || standing.length === 0) return;
  const seen = window.innerHeight - keyboardHeight();
  const field = spanOfField();
  const takenBelow = reachBelow(dockedHeight(), { seen, height: heightAt('bottom'), field });
  const takenAbove = reachAbove({ seen, height: heightAt('top'), field });
  place.element.style.setProperty('--taken-below', `${takenBelow}px`);
  place.element.style.setProperty('--taken-above', `${takenAbove}px`);
}

/** Only for fields. When a button takes the focus, notices stay where they are, or one could slide under the finger. */
function keepFieldClear() {
  if (fieldInUse()) keepNoticesClear();
}

let docks: ResizeObserver | undefined;

/**
 * Keeps the notices clear of `dock`, which is a dialog or the row of buttons at a page's end. They move whenever it comes,
 * goes or changes in size: a notice often comes up on one page and still stands on the next one.
 */
export function watchDock(dock: HTMLElement | null): (() => void) | undefined {
  if (!dock) return undefined;
  docks ??= new ResizeObserver(keepNoticesClear);
  docks.observe(dock);
  return () => {
    docks?.unobserve(dock);
    // A dialog that closes leaves its room to the notices.
    queueMicrotask(keepNoticesClear);
  };
}

/** Draws these notices in place of those that stand, and tells each one that is gone. */
function stand(notices: StandingNotice[]) {
  const gone = standing.filter(({ id }) => !notices.some((notice) => notice.id === id));
  standing = notices;
  place ??= makePlace();
  place.root.render(<Snackbars notices={standing} onClose={remove} onDrawn={keepNoticesClear} />);
  for (const notice of gone) notice.onClose?.();
}

const remove = (id: number) => stand(standing.filter((notice) => notice.id !== id));

function open(notice: Notice & { type: NoticeType }) {
  stand(withNotice(standing, { ...notice, id: ++lastId }));
}

const opener = (type: NoticeType) => (notice: Notice) => open({ ...notice, type });

export const snackbar = {
  open,
  error: opener('error'),
  success: opener('success'),
  warning: opener('warning'),
  info: opener('info'),
  loading: opener('loading'),
};
