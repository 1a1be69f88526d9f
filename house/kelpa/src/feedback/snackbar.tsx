import { createRoot, type Root } from 'react-dom/client';
import { ALWAYS_REACHABLE } from './layers';
import { type Notice, type NoticeType, type StandingNotice, withNotice } from './notices';
import { Snackbars } from './Snackbars';

let root: Root | undefined;
let standing: StandingNotice[] = [];
let lastId = 0;

/** Notices outlive pages and come before the app's first one, so they have a place of their own. */
function place(): Root {
  const element = document.createElement('div');
  element.setAttribute(ALWAYS_REACHABLE, '');
  document.body.append(element);
  return createRoot(element);
}

function stand(notices: StandingNotice[]) {
  const gone = standing.filter(({ id }) => !notices.some((notice) => notice.id === id));
  standing = notices;
  root ??= place();
  root.render(<Snackbars notices={standing} onClose={remove} />);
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
