import { registerModule } from '@mobile/feature-kit';
import { AuthClient } from '@mobile/ondra-br-common-components';
import { clearUserData } from '@mobile/platform';
import { beforeEach, expect, test, vi } from 'vitest';
import { type Call, playServices } from '../../../common-components/testing/play-services';
import { preferences } from '../../../platform/testing/preferences';
import { task, taskUser } from '../../../task-center-source/testing/task-user';
import { type CountInputs, KINDS } from '../kinds';
import { createApprovalCenter } from './create-approval-center';

// This build has the screens of the stock adjustments (`ae`), but not those of the wholesale ones (`aea`).
registerModule('/task/ae');

/** How many kinds of approvals have a service of their own. The others are tasks. */
const SERVICES = KINDS.filter(({ listsOneStore }) => listsOneStore !== undefined).length;

const approver = taskUser({ roles: { approve: 'USER' } });
const bucket = { tasks: [task('a'), task('b')], pending: 2 };
/** What waits when each service lists one approval. */
const ONE_EACH = SERVICES + bucket.pending;
const inputs: CountInputs = {
  ...approver,
  taskCenter: { 'ae-approvals': bucket, 'aea-approvals': bucket },
};
const coming = { areLoading: true, load: vi.fn() };

const afterAWhile = () => new Promise((done) => setTimeout(done, 20));

beforeEach(async () => {
  vi.restoreAllMocks();
  await clearUserData();
  await AuthClient.set('ACCESS_TOKEN', 'token');
  vi.spyOn(console, 'error').mockReturnValue();
});

async function start(given: Partial<CountInputs> = {}, create = createApprovalCenter) {
  const center = create(inputs);
  const enter = async (next: Partial<CountInputs>) => {
    center.startCounting({ ...inputs, ...next })();
    await afterAWhile();
  };
  await enter(given);
  return { ...center, enter, approvals: center.sharedState.get };
}

test('before any service was asked, only the tasks of this build are counted', async () => {
  const { approvals } = await start();
  expect(approvals()).toMatchObject({ pending: 2, stockAdjustPending: 2, AEAPending: 0 });
  expect(approvals()).toMatchObject({ hasMissingLists: true, isComplete: false, failedTitles: '' });
});

test('several screens that need the approvals for the first time ask only once', async () => {
  const calls = playServices(() => ({ body: [] }));
  const { approvals } = await start();
  const { fetchMissingLists } = approvals();
  await Promise.all([fetchMissingLists('MARAUJO'), fetchMissingLists('MARAUJO')]);
  expect(calls).toHaveLength(SERVICES);
  expect(approvals()).toMatchObject({ areListsKnown: true, isComplete: true });
});

test('each kind of approvals is loaded, and a kind that fails is named until it has loaded', async () => {
  let isDown = true;
  playServices(({ path }) => {
    if (path.includes('/fb60/') && isDown) return { status: 500 };
    return { body: path.includes('/ssc/') ? [{ orderId: '1' }, { orderId: '2' }] : [] };
  });
  const { approvals, sharedState, enter } = await start();
  const { fetchAll } = approvals();
  // Without a login, no service is asked.
  await fetchAll('');
  expect(approvals().fbLoading).toBe(false);

  const refresh = fetchAll('MARAUJO');
  expect(approvals()).toMatchObject({ fbLoading: true, salesLoading: true, pmLoading: true });
  await refresh;
  expect(approvals()).toMatchObject({
    pending: 4,
    pmPending: 2,
    pmLoading: false,
    fbLoading: false,
  });
  expect(approvals()).toMatchObject({ failedTitles: 'Contas a Pagar (FB60)', isComplete: false });

  isDown = false;
  await fetchAll('MARAUJO');
  expect(approvals()).toMatchObject({ pending: 4, failedTitles: '', isComplete: true });

  // A count that finds nothing new draws no screen anew.
  const changes = vi.fn();
  sharedState.subscribe(changes);
  await enter({});
  expect(changes).not.toHaveBeenCalled();
});

test('only the kinds that failed are loaded again', async () => {
  let isLost = true;
  const isListed = ({ path }: Call) => path.includes('/fb60/') || path.includes('/retail/');
  const calls = playServices((call) =>
    isLost && isListed(call) ? { status: 500 } : { body: [{ orderId: '1' }] },
  );
  const { approvals } = await start();
  await approvals().fetchAll('MARAUJO');
  expect(approvals()).toMatchObject({
    pending: ONE_EACH - 2,
    failedTitles: 'Pedido Retail, Contas a Pagar (FB60)',
  });
  isLost = false;
  await approvals().retryFailed('MARAUJO');
  expect(approvals()).toMatchObject({ pending: ONE_EACH, areListsKnown: true, failedTitles: '' });
  expect(calls).toHaveLength(SERVICES + 2);
});

test('approvals that an earlier start has kept are counted, and no service is asked for them', async () => {
  const calls = playServices(() => ({ body: [{ orderId: '1' }] }));
  const before = await start();
  await before.approvals().fetchAll('MARAUJO');
  const { approvals } = await start();
  expect(approvals()).toMatchObject({
    pending: ONE_EACH,
    hasMissingLists: false,
    areListsKnown: true,
  });
  await approvals().fetchMissingLists('MARAUJO');
  expect(calls).toHaveLength(SERVICES);
});

test('sales that an older version kept without their store count until the service has answered', async () => {
  playServices(({ path }) => ({ body: path.includes('/sales/') ? [{ order_id: '2' }] : [] }));
  const kept = { PENDING: [{ order_id: '1' }, { order_id: '2' }] };
  await preferences.set('@approvalSalesmodule', JSON.stringify(kept));
  // Only a new start of the app reads what lies on the device.
  vi.resetModules();
  const anew = await import('./create-approval-center');
  const { approvals } = await start({}, anew.createApprovalCenter);
  expect(approvals()).toMatchObject({ salesPending: 2, hasMissingLists: true });
  await approvals().fetchMissingLists('MARAUJO');
  expect(approvals()).toMatchObject({
    salesPending: 1,
    hasMissingLists: false,
    areListsKnown: true,
  });
});

test('after a change of store, the sales of the former store no longer count, even if the new ones can’t be loaded', async () => {
  let status = 200;
  playServices(({ path }) => {
    if (!path.includes('/sales/')) return { body: [] };
    return { status, body: [{ order_id: '1' }] };
  });
  const { approvals, enter } = await start();
  await approvals().fetchAll('MARAUJO');
  expect(approvals()).toMatchObject({ salesPending: 1, failedTitles: '' });

  status = 500;
  const { store } = taskUser({ store: { id: 'B034' } });
  await enter({ store });
  expect(approvals()).toMatchObject({ salesPending: 0, hasMissingLists: true });
  await approvals().fetchMissingLists('MARAUJO');
  expect(approvals()).toMatchObject({
    salesPending: 0,
    hasMissingLists: false,
    failedTitles: 'Vendas Atacado',
  });
  const afterRestart = await start({ store });
  expect(afterRestart.approvals()).toMatchObject({ salesPending: 0 });

  status = 200;
  await approvals().retryFailed('MARAUJO');
  expect(approvals()).toMatchObject({ salesPending: 1, failedTitles: '' });
});

test('the sales are loaded as soon as the user’s store is known', async () => {
  const calls = playServices(() => ({ body: [] }));
  const { approvals, enter } = await start({ store: null });
  await approvals().fetchAll('MARAUJO');
  await enter({});
  expect(approvals()).toMatchObject({ hasMissingLists: true });
  await approvals().fetchMissingLists('MARAUJO');
  expect(approvals()).toMatchObject({ hasMissingLists: false, areListsKnown: true });
  expect(calls.at(-1)?.body).toMatchObject({ store: inputs.store?.Loja.id });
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
  const { approvals, enter } = await start();
  const before = approvals().fetchAll('MARAUJO');
  await enter({ store });
  await approvals().fetchMissingLists('MARAUJO');
  expect(approvals()).toMatchObject({ areListsKnown: true });
  release();
  await before;
  expect(approvals()).toMatchObject({ areListsKnown: true, salesPending: 0 });
});

test('after a logout no approvals are loaded any more: the next user would find them', async () => {
  const calls = playServices(() => ({ body: [{ orderId: '1' }] }));
  const { approvals } = await start();
  await AuthClient.set('ACCESS_TOKEN', '');
  await approvals().fetchAll('MARAUJO');
  expect(calls).toEqual([]);
});

test('a kind that finds no room on the device counts as failed, and holds up no other', async () => {
  playServices(() => ({ body: [{ orderId: '1' }] }));
  const { approvals } = await start();
  const write = preferences.set;
  vi.spyOn(preferences, 'set').mockImplementation(async (key, text) => {
    if (key === '@approvalPomodule') throw new Error('full');
    await write(key, text);
  });
  await approvals().fetchAll('MARAUJO');
  expect(approvals()).toMatchObject({
    poLoading: false,
    poPending: 0,
    failedTitles: 'Pedido Fico',
  });
  expect(approvals()).toMatchObject({ accPending: 1, retailPending: 1 });
});

test.each<[string, Partial<CountInputs>, object]>([
  [
    'are still being loaded',
    { tasksMissing: coming },
    { stockAdjustPending: 0, stockAdjusLoading: true, failedTitles: '' },
  ],
  [
    'could not be loaded',
    { tasksMissing: { ...coming, areLoading: false } },
    { stockAdjusLoading: false, failedTitles: 'Ajuste de Estoque' },
  ],
  [
    'are not for this user',
    { ...taskUser(), tasksMissing: coming },
    { stockAdjusLoading: false, failedTitles: '' },
  ],
  [
    'may be for this user, whose rights are still being checked',
    { ...taskUser(), arePermissionsKnown: false, tasksMissing: coming },
    { stockAdjusLoading: true, failedTitles: '' },
  ],
])('the count of stock adjustments while the tasks %s', async (_, given, expected) => {
  const { approvals } = await start(given);
  expect(approvals()).toMatchObject({ isComplete: false, ...expected });
});
