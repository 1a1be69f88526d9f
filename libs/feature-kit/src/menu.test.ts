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
  ['without conditions', entry({}), true],
  ['switched on', entry({ switch: 'task_center' }), true],
  ['switched off', entry({ switch: 'monitoring' }), false],
  [
    'one of its rights is granted',
    entry({ anyRight: [PERMISSIONS.CHECK_NFE, PERMISSIONS.MONITORING] }),
    true,
  ],
  ['none of its rights is granted', entry({ anyRight: [PERMISSIONS.CHECK_NFE] }), false],
  ['its own rule refuses', entry({ show: () => false }), false],
  ['its module is not built yet', entry({ open: { path: '/planned' } }), false],
])('an entry that is %s', (_, tested, shown) => {
  expect(visibleEntries([tested], user(PERMISSIONS.MONITORING), built)).toHaveLength(shown ? 1 : 0);
});

test.each([
  [false, 0],
  [true, 1],
  [undefined, 1],
])('after what comes before has given %s, an entry opens %i times', (before, times) => {
  const facts = user();
  const push = vi.fn();
  openEntry(entry({ event: 'OPEN', before: () => before }), facts, { push });
  expect(facts.handleAnalytics).toHaveBeenCalledTimes(times);
  expect(push).toHaveBeenCalledTimes(times);
});
