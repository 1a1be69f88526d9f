import { createRoot, type Root } from 'react-dom/client';
import { dockedHeight } from './docked-height';
import { ALWAYS_REACHABLE } from './layers';
import { type Notice, type NoticeType, type StandingNotice, withNotice } from './notices';
import { Snackbars } from './Snackbars';

let place: { element: HTMLElement; root: Root } | undefined;
let standing: StandingNotice[] = [];
let lastId = 0;

/** Notices outlive pages and come before the app's first one, so they have a place of their own. */
function makePlace() {
  const element = document.createElement('div');
  element.setAttribute(ALWAYS_REACHABLE, '');
  document.body.append(element);
  return { element, root: createRoot(element) };
}

function keepClear() {
  if (standing.length > 0) place?.element.style.setProperty('--docked', `${dockedHeight()}px`);
}

let docks: ResizeObserver | undefined;

/** A notice often comes up on one page and stands on the next, which has buttons of its own. */
export function watchDock(dock: HTMLElement | null): (() => void) | undefined {
  if (!dock) return undefined;
  docks ??= new ResizeObserver(keepClear);
  docks.observe(dock);
  return () => {
    docks?.unobserve(dock);
    // A dialog that closes leaves its room to the notices.
    queueMicrotask(keepClear);
  };
}

function stand(notices: StandingNotice[]) {
  const gone = standing.filter(({ id }) => !notices.some((notice) => notice.id === id));
  standing = notices;
  place ??= makePlace();
  place.root.render(<Snackbars notices={standing} onClose={remove} />);
  for (const notice of gone) notice.onClose?.();
}

const remove = (id: number) => stand(standing.filter((notice) => notice.id !== id));

function open(notice: Notice & { type: NoticeType }) {
  stand(withNotice(standing, { ...notice, id: ++lastId }));
  keepClear();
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
