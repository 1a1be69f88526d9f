import { joinModule } from '@mobile/feature-kit';
import { AuthClient } from '@mobile/ondra-br-common-components';
import { beforeEach, expect, test, vi } from 'vitest';
import { type Call, playServices } from '../../../common-components/testing/play-services';
import { preferences } from '../../../platform/testing/preferences';
import { task, taskUser } from '../../../task-center-source/testing/task-user';
import type { CenterFacts } from '../kinds';
import { createApprovalCenter } from './create-approval-center';

joinModule('/task/ae');

const approver = taskUser({ roles: { approve: 'USER' } });
const bucket = { tasks: [task('a'), task('b')], pending: 2 };
const facts: CenterFacts = {
  ...approver,
  taskCenter: { 'ae-approvals': bucket, 'aea-approvals': bucket },
};
const coming = { areComing: true, load: vi.fn() };

const afterAWhile = () => new Promise((done) => setTimeout(done, 20));

beforeEach(async () => {
  await AuthClient.set('ACCESS_TOKEN', 'token');
  vi.spyOn(console, 'error').mockReturnValue();
});

async function start(given: Partial<CenterFacts> = {}) {
  const center = createApprovalCenter(facts);
  const enter = async (next: Partial<CenterFacts>) => {
    center.enter({ ...facts, ...next })();
    await afterAWhile();
  };
  await enter(given);
  return { ...center, enter, now: center.state.get };
}

test('before anybody was asked, only the tasks of this build are counted', async () => {
  const { now } = await start();
  expect(now()).toMatchObject({ pending: 2, stockAdjustPending: 2, AEAPending: 0 });
  expect(now()).toMatchObject({ hasUnasked: true, isComplete: false, failed: '' });
});

test('several screens that need the approvals for the first time ask only once', async () => {
  const calls = playServices(() => ({ body: [] }));
  const { now } = await start();
  const { fetchUnasked } = now();
  await Promise.all([fetchUnasked('MARAUJO'), fetchUnasked('MARAUJO')]);
  expect(calls).toHaveLength(8);
  expect(now()).toMatchObject({ isKnown: true, isComplete: true });
});

test('each kind of approvals is loaded, and a kind that fails is named until it has loaded', async () => {
  let isDown = true;
  playServices(({ path }) => {
    if (path.includes('/fb60/') && isDown) return { status: 500 };
    return { body: path.includes('/ssc/') ? [{ orderId: '1' }, { orderId: '2' }] : [] };
  });
  const { now, state, enter } = await start();
  const { fetchAll } = now();
  await fetchAll('');
  expect(now().fbLoading).toBe(false);

  const refresh = fetchAll('MARAUJO');
  expect(now()).toMatchObject({ fbLoading: true, salesLoading: true, pmLoading: true });
  await refresh;
  expect(now()).toMatchObject({ pending: 4, pmPending: 2, pmLoading: false, fbLoading: false });
  expect(now()).toMatchObject({ failed: 'Contas a Pagar (FB60)', isComplete: false });

  isDown = false;
  await fetchAll('MARAUJO');
  expect(now()).toMatchObject({ pending: 4, failed: '', isComplete: true });

  const changes = vi.fn();
  state.subscribe(changes);
  await enter({});
  expect(changes).not.toHaveBeenCalled();
});

test('only the kinds that failed are loaded again; if they fail once more, their last known approvals stay', async () => {
  let isLost = true;
  const isListed = ({ path }: Call) => path.includes('/fb60/') || path.includes('/retail/');
  const calls = playServices((call) =>
    isLost && isListed(call) ? { status: 500 } : { body: [{ orderId: '1' }] },
  );
  const { now, renew } = await start();
  await now().fetchAll('MARAUJO');
  expect(now()).toMatchObject({ pending: 8, failed: 'Pedido Retail, Contas a Pagar (FB60)' });
  isLost = false;
  await now().fetchFailed('MARAUJO');
  expect(now()).toMatchObject({ pending: 10, isKnown: true, failed: '' });
  expect(calls).toHaveLength(10);

  isLost = true;
  renew();
  await afterAWhile();
  expect(now()).toMatchObject({ pending: 10, isKnown: false, hasUnasked: true });
  const asked = now().fetchUnasked('MARAUJO');
  await afterAWhile();
  expect(now()).toMatchObject({ fbLoading: false, poLoading: false });
  await asked;
  expect(calls).toHaveLength(18);
  expect(now()).toMatchObject({ pending: 10, failed: 'Pedido Retail, Contas a Pagar (FB60)' });
});

test('approvals that an earlier start has kept are shown at once, and still loaded anew once', async () => {
  const calls = playServices(() => ({ body: [{ orderId: '1' }] }));
  const before = await start();
  await before.now().fetchAll('MARAUJO');
  const { now } = await start();
  expect(now()).toMatchObject({ pending: 10, hasUnasked: true, isKnown: false });
  await now().fetchUnasked('MARAUJO');
  await now().fetchUnasked('MARAUJO');
  expect(now()).toMatchObject({ hasUnasked: false, isKnown: true });
  expect(calls).toHaveLength(16);
});

test('sales that an older version kept without their store count until the service has answered', async () => {
  playServices(({ path }) => ({ body: path.includes('/sales/') ? [{ order_id: '2' }] : [] }));
  const kept = { PENDING: [{ order_id: '1' }, { order_id: '2' }] };
  await preferences.set('@approvalSalesmodule', JSON.stringify(kept));
  const { now } = await start();
  expect(now()).toMatchObject({ salesPending: 2, hasUnasked: true });
  await now().fetchUnasked('MARAUJO');
  expect(now()).toMatchObject({ salesPending: 1, hasUnasked: false, isKnown: true });
});

test('after a change of store, the sales of the former store no longer count, even if the new ones can’t be loaded', async () => {
  let status = 200;
  playServices(({ path }) => {
    if (!path.includes('/sales/')) return { body: [] };
    return { status, body: [{ order_id: '1' }] };
  });
  const { now, enter } = await start();
  await now().fetchAll('MARAUJO');
  expect(now()).toMatchObject({ salesPending: 1, failed: '' });

  status = 500;
  const { store } = taskUser({ store: { id: 'B034' } });
  await enter({ store });
  expect(now()).toMatchObject({ salesPending: 0, hasUnasked: true });
  await now().fetchUnasked('MARAUJO');
  expect(now()).toMatchObject({ salesPending: 0, hasUnasked: false, failed: 'Vendas Atacado' });
  const afterRestart = await start({ store });
  expect(afterRestart.now()).toMatchObject({ salesPending: 0 });

  status = 200;
  await now().fetchFailed('MARAUJO');
  expect(now()).toMatchObject({ salesPending: 1, failed: '' });
});

test('the sales are loaded as soon as the user’s store is known', async () => {
  const calls = playServices(() => ({ body: [] }));
  const { now, enter } = await start({ store: null });
  await now().fetchAll('MARAUJO');
  await enter({});
  expect(now()).toMatchObject({ hasUnasked: true });
  await now().fetchUnasked('MARAUJO');
  expect(now()).toMatchObject({ hasUnasked: false, isKnown: true });
  expect(calls.at(-1)?.body).toMatchObject({ store: facts.store?.Loja.id });
});

test('a slow answer about the former store holds up nothing in the next one', async () => {
  const { store } = taskUser({ store: { id: 'B034' } });
  let release = () => {};
  const late = new Promise<object>((answer) => {
    release = () => answer({ body: [{ order_id: '1' }] });
  });
  playServices(({ path, body }) =>
    path.includes('/sales/') && body.store !== 'B034' ? late : { body: [] },
  );
  const { now, enter } = await start();
  const before = now().fetchAll('MARAUJO');
  await enter({ store });
  await now().fetchUnasked('MARAUJO');
  expect(now()).toMatchObject({ isKnown: true });
  release();
  await before;
  expect(now()).toMatchObject({ isKnown: true, salesPending: 0 });
});

test('two windows with different stores don’t make each other load the sales again and again', async () => {
  playServices(() => ({ body: [] }));
  const here = await start();
  await here.now().fetchAll('MARAUJO');
  const there = await start({ store: taskUser({ store: { id: 'B034' } }).store });
  await there.now().fetchUnasked('MARAUJO');
  expect(there.now()).toMatchObject({ isKnown: true, hasUnasked: false });
  await here.enter({});
  expect(here.now()).toMatchObject({ isKnown: false, hasUnasked: false });
});

test('the next user finds no approvals of the one who has signed out', async () => {
  const calls = playServices(() => ({ body: [{ orderId: '1' }] }));
  const { now } = await start();
  await AuthClient.set('ACCESS_TOKEN', '');
  await now().fetchAll('MARAUJO');
  expect(calls).toEqual([]);
});

test('a kind that finds no room on the device counts as failed, and holds up no other', async () => {
  playServices(() => ({ body: [{ orderId: '1' }] }));
  const { now } = await start();
  const write = preferences.set;
  vi.spyOn(preferences, 'set').mockImplementation(async (key, text) => {
    if (key === '@approvalPomodule') throw new Error('full');
    await write(key, text);
  });
  await now().fetchAll('MARAUJO');
  expect(now()).toMatchObject({ poLoading: false, poPending: 0, failed: 'Pedido Fico' });
  expect(now()).toMatchObject({ accPending: 1, retailPending: 1 });
});

test.each<[string, Partial<CenterFacts>, object]>([
  [
    'are coming',
    { tasksMissing: coming },
    { stockAdjustPending: 0, stockAdjusLoading: true, failed: '' },
  ],
  [
    'could not be loaded',
    { tasksMissing: { ...coming, areComing: false } },
    { stockAdjusLoading: false, failed: 'Ajuste de Estoque' },
  ],
  [
    'are nothing to this user',
    { ...taskUser(), tasksMissing: coming },
    { stockAdjusLoading: false, failed: '' },
  ],
  [
    'may be for this user, whose rights are still being checked',
    { ...taskUser(), areRightsKnown: false, tasksMissing: coming },
    { stockAdjusLoading: true, failed: '' },
  ],
])('tasks that %s', async (_, given, expected) => {
  const { now } = await start(given);
  expect(now()).toMatchObject({ isComplete: false, ...expected });
});
