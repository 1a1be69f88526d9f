import type { ITask, ITaskHistory } from '@mobile/ondra-br-common-components';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { playTaskService } from '../../../common-components/testing/play-task-service';
import { preferences } from '../../../platform/testing/preferences';
import type { NewTask } from './raise-task';

const notices = vi.hoisted(() => [] as string[]);
vi.mock('@team_tovi/kelpa', () => ({
  Api: { snackbar: { open: ({ text }: { text: string }) => notices.push(text) } },
}));

const closed = {
  store: 'B031',
  type: 'rg',
  sku: '12',
  hash: 'a',
  state: 'COMPLETED',
  user_closed: 'Ana',
  date_closed: '2026-03-02T09:00:00-03:00',
} as ITask;
const adjustment: NewTask = {
  kind: 'ae',
  product: { sku: 12, longName: 'CAFE DO SITIO' },
  data: { origin: 'RG' },
  store: { id: 'B031', Nome: 'Loja' },
};
const countKept = async () => JSON.parse((await preferences.get('@taskFollowUps')) ?? '[]').length;

const ANA = { sAMAccountName: 'ANA', cn: 'Ana', title: 'Gerente' };
const RUI = { sAMAccountName: 'RUI', cn: 'Rui', title: 'Conferente' };

async function signIn(USER_DETAIL: typeof ANA) {
  const { SettingsClient } = await import('@mobile/ondra-br-common-components');
  SettingsClient.setState({ USER_DETAIL, STORE: { Loja: { id: 'B034', Nome: 'Outra' } } } as never);
}

type Service = ReturnType<typeof playTaskService>;

/** The new tasks that the service was sent. */
const injected = ({ writes }: Service) =>
  writes.filter(({ path }) => path.includes('inject')).map(({ body }) => body);

/** The app has ended between closing a task and raising its follow-up. It starts again, with another store selected. */
async function startAgain(service: Service, person = ANA) {
  const before = injected(service).length;
  vi.resetModules();
  await signIn(person);
  const { sendKeptFollowUps } = await import('./send-kept-follow-ups');
  await sendKeptFollowUps('B031');
  // The app calls this at every refresh. So soon after the first call, the second one must send nothing.
  await sendKeptFollowUps('B031');
  return injected(service).slice(before);
}

beforeEach(async () => {
  notices.length = 0;
  await preferences.remove('@taskFollowUps');
  await signIn(ANA);
  const { keepFollowUps } = await import('./kept-follow-ups');
  await keepFollowUps(closed, 'complete', [adjustment]);
  await keepFollowUps({ ...closed, store: 'B034' }, 'complete', [adjustment]);
});

/** The times of tasks from the app are the store's, written as if they were UTC. */
const adjustmentOf = (time: string, fields: Partial<ITask>): Partial<ITask> => ({
  ...{ store: 'B031', type: 'ae', sku: '12', hash: 'b', created_at: `2026-03-02T${time}:00.000Z` },
  ...fields,
});

interface Start {
  when: string;
  /** How the closed task differs at the service from what the app sent. */
  cause?: Partial<ITask>;
  /** Another task at the service. */
  other?: Partial<ITask>;
  /** The call that the service doesn't answer. */
  silentOn?: 'query' | 'inject';
  /** How many follow-ups the app sends. */
  sent: 0 | 1;
  /** How many then still wait on the device. One is the other store's. */
  kept: 1 | 2;
}

const STARTS: Start[] = [
  { when: 'the task was closed', sent: 1, kept: 1 },
  {
    when: 'the product has an open adjustment from elsewhere',
    other: adjustmentOf('08:00', { state: 'PENDING', origin: 'CM' }),
    sent: 1,
    kept: 1,
  },
  {
    when: 'an earlier try has arrived, and a colleague has finished that adjustment',
    other: adjustmentOf('09:01', { state: 'COMPLETED', origin: 'RG' }),
    sent: 0,
    kept: 1,
  },
  {
    when: 'the product was adjusted for the same reason before',
    other: adjustmentOf('08:00', { state: 'COMPLETED', origin: 'RG' }),
    sent: 1,
    kept: 1,
  },
  { when: 'the service no longer has the task', cause: { hash: 'c' }, sent: 1, kept: 1 },
  {
    when: 'the task was never closed',
    cause: { state: 'PENDING', user_closed: undefined, date_closed: undefined },
    sent: 0,
    kept: 1,
  },
  { when: 'a colleague closed the task', cause: { user_closed: 'Rui' }, sent: 0, kept: 1 },
  {
    when: 'the service does not tell whether the task was closed',
    silentOn: 'query',
    sent: 0,
    kept: 2,
  },
  { when: 'no answer comes to the follow-up', silentOn: 'inject', sent: 1, kept: 2 },
];

test.each(STARTS.map((start) => [start.when, start] as const))(
  'the app starts again, and %s',
  async (_, start) => {
    const { cause, other, silentOn, sent, kept } = start;
    const service = playTaskService({ ...closed, ...cause }, ...(other ? [other] : []));
    service.failWhen(({ path }) =>
      silentOn && path.includes(silentOn) ? { status: 504 } : undefined,
    );
    const raised = await startAgain(service);
    expect(raised).toHaveLength(sent);
    if (sent)
      expect(raised[0]).toMatchObject({ type: 'ae', sku: '12', origin: 'RG', store: 'B031' });
    expect(await countKept()).toBe(kept);
    expect(notices).toEqual([]);
  },
);

test('a follow-up names the user who has asked for it, even if another has the phone by then', async () => {
  const [raised] = await startAgain(playTaskService(closed), RUI);
  expect(raised).toMatchObject({ user: 'ANA', user_name: 'Ana', user_role: 'GERENTE' });
  expect(raised.history).toMatchObject([{ userad_action: 'ANA', username_action: 'Ana' }]);
});

test('a follow-up that an older version has kept names the user who has the phone now', async () => {
  const older = [{ from: closed, call: 'complete', task: adjustment }];
  await preferences.set('@taskFollowUps', JSON.stringify(older));
  expect(await startAgain(playTaskService(closed), RUI)).toMatchObject([
    { user: 'RUI', user_role: 'CONFERENTE' },
  ]);
});

test('the follow-ups of a workflow step are raised, even if the task has moved on since', async () => {
  const { keepFollowUps } = await import('./kept-follow-ups');
  const line = (date_action: string) => ({ date_action, userad_action: 'ANA' }) as ITaskHistory;
  const [started, counted, approved] = ['08:00', '09:00', '10:00'].map((time) =>
    line(`2026-03-02T${time}:00.000Z`),
  ) as [ITaskHistory, ITaskHistory, ITaskHistory];
  const count = { ...closed, type: 'ae', hash: 'count', state: 'PENDING' } as ITask;
  const restocking: NewTask = { ...adjustment, kind: 'rg', data: { origin: 'ANE' } };
  await keepFollowUps({ ...count, history: [started, counted] }, 'update', [restocking]);

  const service = playTaskService(closed, { ...count, history: [started, counted, approved] });
  const raised = await startAgain(service);
  expect(raised.map(({ type, origin }) => `${type} ${origin}`)).toEqual(['ae RG', 'rg ANE']);
});

test('if the service refuses a follow-up, the user reads so once, and it is not sent again', async () => {
  const service = playTaskService(closed);
  service.failWhen(({ path }) => (path.includes('inject') ? { status: 400 } : undefined));
  await startAgain(service);
  expect(await startAgain(service)).toEqual([]);
  expect(notices).toEqual([
    'A tarefa de ajuste de estoque de Cafe do Sitio não foi criada. Crie-a na consulta do produto.',
  ]);
});

test('a phone that stays on tries again after a while, but not while the user answers the task again', async () => {
  const service = playTaskService(closed);
  service.failWhen(({ path }) => (path.includes('inject') ? { status: 500 } : undefined));
  const [{ clock }, { sendKeptFollowUps }, { withKeptFollowUpsOnHold }] = await Promise.all([
    import('@mobile/platform'),
    import('./send-kept-follow-ups'),
    import('./running-answers'),
  ]);
  onTestFinished(() => clock.set());
  const tryAt = (time: string) => {
    clock.set(new Date(`2026-03-02T${time}:00-03:00`));
    return sendKeptFollowUps('B031');
  };
  await tryAt('10:00');
  service.failWhen(() => undefined);
  await tryAt('10:09');
  expect(injected(service)).toHaveLength(1);
  await withKeptFollowUpsOnHold(closed, () => tryAt('10:10'));
  expect(injected(service)).toHaveLength(1);
  await tryAt('10:20');
  expect(injected(service)).toHaveLength(2);
  expect(await countKept()).toBe(1);
});
