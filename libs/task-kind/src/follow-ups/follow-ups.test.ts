import type { ITask } from '@mobile/ondra-br-common-components';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { type Call, playServices } from '../../../common-components/testing/play-services';
import { preferences } from '../../../platform/testing/preferences';
import type { NewTask } from './raise-task';

const notices = vi.hoisted(() => [] as string[]);
vi.mock('@team_tovi/kelpa', () => ({
  Api: { snackbar: { open: ({ text }: { text: string }) => notices.push(text) } },
}));

const closed = {
  store: 'B031',
  hash: 'a',
  user_closed: 'Ana',
  date_closed: '2026-03-02T09:00:00-03:00',
} as ITask;
const adjustment: NewTask = {
  kind: 'ae',
  product: { sku: 12, longName: 'CAFE DO SITIO' },
  data: { origin: 'RG' },
  store: { id: 'B031', Nome: 'Loja' },
};
const left = async () => JSON.parse((await preferences.get('@taskFollowUps')) ?? '[]').length;

const ANA = { sAMAccountName: 'ANA', cn: 'Ana', title: 'Gerente' };
const RUI = { sAMAccountName: 'RUI', cn: 'Rui', title: 'Conferente' };

async function signIn(USER_DETAIL: typeof ANA) {
  const { SettingsClient } = await import('@mobile/ondra-br-common-components');
  SettingsClient.setState({ USER_DETAIL, STORE: { Loja: { id: 'B034', Nome: 'Outra' } } } as never);
}

/** The app ends between closing a task and what follows from it, starts again, and is taken to another store. */
async function startAgain(
  answer: (call: Call) => { status?: number; body?: unknown },
  person = ANA,
) {
  const calls = playServices(answer);
  vi.resetModules();
  await signIn(person);
  const { sendKeptFollowUps } = await import('./send-kept-follow-ups');
  await sendKeptFollowUps('B031');
  await sendKeptFollowUps('B031');
  return calls.filter(({ path }) => path.includes('inject')).map(({ body }) => body);
}

beforeEach(async () => {
  notices.length = 0;
  await preferences.remove('@taskFollowUps');
  await signIn(ANA);
  const { keepFollowUps } = await import('./kept-follow-ups');
  await keepFollowUps(closed, 'complete', [adjustment]);
  await keepFollowUps({ ...closed, store: 'B034' }, 'complete', [adjustment]);
});

const done = { hash: 'a', user_closed: 'Ana', date_closed: '2026-03-02T12:00:00.000Z' };

test.each([
  ['the task was closed', 200, [done], 200, 1, 1],
  ['the service has the new one already', 200, [done], 409, 1, 1],
  ['a colleague has done the new one already', 200, [done, { origin: 'RG' }], 200, 0, 1],
  [
    'the service no longer has the task',
    200,
    [{ ...done, hash: 'b', user_closed: 'Rui' }],
    200,
    1,
    1,
  ],
  ['the task was never closed', 200, [{ hash: 'a' }], 200, 0, 1],
  ['a colleague closed it', 200, [{ ...done, user_closed: 'Rui' }], 200, 0, 1],
  ['nobody knows', 504, [], 200, 0, 2],
  ['no answer comes', 200, [done], 504, 1, 2],
])('when %s', async (_, status, result, answer, sent, kept) => {
  const raised = await startAgain(({ path }) =>
    path.includes('query') ? { status, body: { result } } : { status: answer, body: {} },
  );
  expect(raised).toHaveLength(sent);
  if (sent) expect(raised[0]).toMatchObject({ type: 'ae', sku: '12', origin: 'RG', store: 'B031' });
  expect(await left()).toBe(kept);
  expect(notices).toEqual([]);
});

test('a new task names who closed its cause, whoever has the phone by then; older versions didn’t keep that', async () => {
  const has = () => ({ body: { result: [done] } });
  const [raised] = await startAgain(has, RUI);
  expect(raised).toMatchObject({ user: 'ANA', user_name: 'Ana', user_role: 'GERENTE' });
  expect(raised.history).toMatchObject([{ userad_action: 'ANA', username_action: 'Ana' }]);

  const older = [{ from: closed, call: 'complete', task: adjustment }];
  await preferences.set('@taskFollowUps', JSON.stringify(older));
  expect(await startAgain(has, RUI)).toMatchObject([{ user: 'RUI', user_role: 'CONFERENTE' }]);
});

test('a task that the service will never take is told of once', async () => {
  const refuse = ({ path }: Call) =>
    path.includes('query') ? { body: { result: [done] } } : { status: 400 };
  await startAgain(refuse);
  expect(await startAgain(refuse)).toEqual([]);
  expect(notices).toEqual([
    'A tarefa de ajuste de estoque de Cafe do Sitio não foi criada. Crie-a na consulta do produto.',
  ]);
});

test('on a phone that stays on it is tried again after a while, but not while the user answers the task anew', async () => {
  const injected = () => calls.filter(({ path }) => path.includes('inject')).length;
  let raised = 500;
  const calls = playServices(({ path }) =>
    path.includes('query') ? { body: { result: [done] } } : { status: raised, body: {} },
  );
  const [{ clock }, { sendKeptFollowUps }, { whileAnswering }] = await Promise.all([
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
  raised = 200;
  await tryAt('10:09');
  expect(injected()).toBe(1);
  await whileAnswering(closed, () => tryAt('10:10'));
  expect(injected()).toBe(1);
  await tryAt('10:20');
  expect(injected()).toBe(2);
  expect(await left()).toBe(1);
});
