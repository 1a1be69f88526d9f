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
  ['one of its rights is granted', entry({ anyRight: ['a', 'b'] }), true],
  ['none of its rights is granted', entry({ anyRight: ['a'] }), false],
  ['its own rule refuses', entry({ show: () => false }), false],
  ['its module is not built yet', entry({ open: { path: '/planned' } }), false],
])('an entry that is %s', (_, tested, shown) => {
  expect(visibleEntries([tested], user('b'), built)).toHaveLength(shown ? 1 : 0);
});

test('an entry logs and opens only after what must come before has gone well', async () => {
  const facts = user();
  const push = vi.fn();
  const opens = { path: '/built/list', state: (_: MenuFacts, tasks: unknown) => ({ tasks }) };

  await openEntry(entry({ event: 'OPEN', open: opens, before: async () => false }), facts, {
    push,
  });
  expect(facts.handleAnalytics).not.toHaveBeenCalled();
  expect(push).not.toHaveBeenCalled();

  await openEntry(entry({ event: 'OPEN', open: opens, before: async () => [1] }), facts, { push });
  expect(facts.handleAnalytics).toHaveBeenCalledWith('OPEN');
  expect(push).toHaveBeenCalledWith('/built/list', { tasks: [1] });
});
