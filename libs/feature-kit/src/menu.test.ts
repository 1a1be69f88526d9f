import { PERMISSIONS } from '@mobile/ondra-br-common-components';
import { expect, test, vi } from 'vitest';
import { type MenuEntry, type MenuFacts, openEntry, visibleEntries } from './menu';

const user = (...rights: string[]): MenuFacts => ({
  hasPermByName: (functionality) => rights.includes(functionality),
  handleAnalytics: vi.fn(),
});

const entry = (more: Partial<MenuEntry>): MenuEntry => ({
  title: 'Entrada',
  picture: { symbol: 'alert-neutral' },
  open: { path: '/built/list' },
  ...more,
});

const built = (path: string) => path.startsWith('/built');

test.each([
  ['has no conditions', true, entry({})],
  // This build has `task_center` switched on, and `monitoring` off.
  ['is switched on', true, entry({ buildSwitch: 'task_center' })],
  ['is switched off', false, entry({ buildSwitch: 'monitoring' })],
  [
    'wants one of two rights, of which the user has one',
    true,
    entry({ anyPermission: [PERMISSIONS.CHECK_NFE, PERMISSIONS.MONITORING] }),
  ],
  ['wants a right that the user lacks', false, entry({ anyPermission: [PERMISSIONS.CHECK_NFE] })],
  ['is refused by its own rule', false, entry({ show: () => false })],
  ['leads to a module that is not built yet', false, entry({ open: { path: '/planned' } })],
])('an entry that %s is shown: %s', (_, shown, tested) => {
  expect(visibleEntries([tested], user(PERMISSIONS.MONITORING), built)).toHaveLength(shown ? 1 : 0);
});

test.each([
  [false, 0],
  [true, 1],
  [undefined, 1],
])('when the `before` of an entry gives %s, the entry opens %i times', (before, times) => {
  const facts = user();
  const push = vi.fn();
  openEntry(entry({ event: 'OPEN', before: () => before }), facts, { push });
  expect(facts.handleAnalytics).toHaveBeenCalledTimes(times);
  expect(push).toHaveBeenCalledTimes(times);
});
