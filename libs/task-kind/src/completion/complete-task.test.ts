import { type ITask, SettingsClient } from '@mobile/ondra-br-common-components';
import { beforeEach, expect, test, vi } from 'vitest';
import { playTaskService } from '../../../common-components/testing/play-task-service';
import { completeTask } from './complete-task';
import type { Completion } from './completion';

const notices = vi.hoisted(() => [] as string[]);
vi.mock('@team_tovi/kelpa', () => ({
  Api: {
    loading: { show: async () => {}, hide: () => {} },
    snackbar: {
      open: ({ type, text }: Record<string, string>) => notices.push(`${type}: ${text}`),
    },
  },
}));

let tries = 0;

beforeEach(() => {
  // The app remembers a task with a lost answer until it ends. So each test has a task of its own.
  record.hash = `task ${++tries}`;
  notices.length = 0;
  vi.stubGlobal('document', new EventTarget());
  vi.spyOn(console, 'error').mockImplementation(() => {});
  SettingsClient.setState({
    USER_DETAIL: { sAMAccountName: 'ANA', cn: 'Ana' },
    STORE: { Loja: { id: 'B031', Nome: 'Loja' } },
  } as never);
});

const record = {
  type: 'asv',
  store: 'B031',
  state: 'COMPLETED',
  hash: 'a',
  sku: '0012',
  ean: '0789',
  product_name: 'Pão',
  user_closed: 'Ana',
  date_closed: '2026-03-02T09:00:00-03:00',
} as ITask;
const OPEN: Partial<ITask> = { state: 'PENDING', user_closed: undefined };
const always = { origin: 'ASV', when: () => true };

/** Asks for a restocking task (`rg`) and a label (`ee`) before the end, and for a stock adjustment (`ae`) after it. */
const completion: Completion = {
  raiseBefore: [
    { ...always, kind: 'rg', ifAlreadyOpen: 'warn', onFail: 'keep task open' },
    { ...always, kind: 'ee', ifAlreadyOpen: 'silent', onFail: 'keep task open' },
  ],
  raiseAfter: [
    { ...always, kind: 'ae', ifAlreadyOpen: 'silent', onFail: 'tell' },
    { ...always, kind: 'rg', when: () => false, ifAlreadyOpen: 'warn', onFail: 'tell' },
  ],
  successText: (_, created) => `done, new: ${[...created]}`,
};

const RG_OPEN = 'warning: Já há um alerta de reabastecimento pendente para esse produto.';
const RG_FAILED = 'error: Não foi possível criar o alerta para reabaster e encerrar a tarefa.';
const NOT_CLOSED = 'error: Não foi possível tratar o alerta. Tente novamente em alguns instantes.';
const HANDLED = 'warning: Outra pessoa já tratou esta tarefa. Nada foi enviado.';
const ae = (text: string) => `error: ${text}`;
const AE_REFUSED = ae(
  'A tarefa de ajuste de estoque não foi criada. Crie-a na consulta do produto.',
);
const AE_FAILED = ae(
  'A tarefa de ajuste de estoque ainda não foi criada. O aplicativo tenta de novo quando for aberto.',
);
const AE_UNKNOWN = ae(
  'Não se sabe se a tarefa de ajuste de estoque foi criada. O aplicativo confere isso quando for aberto de novo.',
);

/** The task before anybody has answered it. */
const openTask = (): ITask => ({ ...record, ...OPEN });

const stepOf = (path: string) => /\w+(?=\?|$)/.exec(path)?.[0] ?? '';

/** The service has the open task, and fails with these statuses. */
function playOpenTask(statuses: Record<string, number> = {}) {
  const service = playTaskService(openTask());
  service.failWhen(({ path }) => {
    const status = statuses[stepOf(path)];
    return status ? { status } : undefined;
  });
  return service;
}
type Service = ReturnType<typeof playTaskService>;

const stepsOf = ({ writes }: Service) => writes.map(({ path }) => stepOf(path)).join(' ');

interface Course {
  /** The statuses with which the service answers some calls; all others succeed. */
  statuses: Record<string, number>;
  /** The calls that the app makes, in their order. */
  steps: string;
  /** What the user reads. */
  told: string[];
}

const ALL_STEPS = 'rg ee complete ae';
const DONE_WITHOUT_AE = 'success: done, new: rg,ee';
const COURSES: Record<string, Course> = {
  'all calls succeed': { statuses: {}, steps: ALL_STEPS, told: ['success: done, new: rg,ee,ae'] },
  'the restocking task fails': { statuses: { rg: 500 }, steps: 'rg', told: [RG_FAILED] },
  'the service does not close the task': {
    statuses: { complete: 400 },
    steps: 'rg ee complete',
    told: [NOT_CLOSED],
  },
  'the stock adjustment is refused': {
    statuses: { ae: 400 },
    steps: ALL_STEPS,
    told: [AE_REFUSED, DONE_WITHOUT_AE],
  },
  'the stock adjustment fails': {
    statuses: { ae: 500 },
    steps: ALL_STEPS,
    told: [AE_FAILED, DONE_WITHOUT_AE],
  },
  'no answer comes about the stock adjustment': {
    statuses: { ae: 504 },
    steps: ALL_STEPS,
    told: [AE_UNKNOWN, DONE_WITHOUT_AE],
  },
};

test.each(Object.entries(COURSES))(
  'the user closes a task, and %s',
  async (_, { statuses, steps, told }) => {
    const service = playOpenTask(statuses);
    const isDone = told.some((notice) => notice.startsWith('success'));
    expect(await completeTask(record, completion, {})).toBe(isDone ? record : undefined);
    expect(service.get(record.hash)?.state).toBe(isDone ? 'COMPLETED' : 'PENDING');
    expect(stepsOf(service)).toBe(steps);
    expect(notices).toEqual(told);
  },
);

test('follow-ups that are open already aren’t raised again, and the task is closed', async () => {
  const service = playOpenTask();
  for (const type of ['rg', 'ee', 'ae'] as const) {
    service.put({ type, store: 'B031', sku: '12', state: 'PENDING', hash: type });
  }
  await completeTask(record, completion, {});
  expect(stepsOf(service)).toBe('rg ee complete ae');
  expect(notices).toEqual([RG_OPEN, 'success: done, new: ']);
});

test('after a failure in the middle, a second try does not raise the same follow-ups twice', async () => {
  const service = playOpenTask({ complete: 500 });
  await completeTask(record, completion, {});
  service.failWhen(() => undefined);
  await completeTask(record, completion, {});
  expect(notices).toEqual([NOT_CLOSED, RG_OPEN, 'success: done, new: ae']);
});

test.each<[string, Partial<ITask>]>([
  ['a colleague was quicker', { user_closed: 'Rui' }],
  ['the service no longer has the task', { ...OPEN, hash: 'another' }],
])('when %s, nothing is sent', async (_, fields) => {
  const service = playTaskService({ ...record, ...fields });
  await completeTask(record, completion, {});
  expect(stepsOf(service)).toBe('');
  expect(notices).toEqual([HANDLED]);
});

test('when an earlier try has closed the task after all, only the last follow-up is sent', async () => {
  const service = playTaskService(record);
  await completeTask(record, completion, {});
  expect(stepsOf(service)).toBe('ae');
  expect(notices).toEqual(['success: done, new: ae']);
});

test('when nobody knows whether the task is still open, nothing is written', async () => {
  const service = playOpenTask({ query: 500 });
  await completeTask(record, completion, {});
  expect(stepsOf(service)).toBe('');
  expect(notices).toEqual([NOT_CLOSED]);
});

test('if a colleague was quicker, the user still reads what their own answer has led to at another service', async () => {
  playTaskService({ ...record, user_closed: 'Rui' });
  await completeTask(record, completion, { note: 'Brigada criada com sucesso' });
  expect(notices).toEqual([
    'warning: Outra pessoa já tratou esta tarefa. Brigada criada com sucesso',
  ]);
});

test.each([
  ['the service has closed it', 'this call', true],
  ['a colleague has closed it meanwhile', 'a colleague', false],
  ['nobody has closed it', 'nobody', false],
])('the answer is lost when a task is closed, and %s', async (_, closedBy, isDone) => {
  const service = playTaskService(openTask());
  service.failWhen(({ path }) => {
    if (!path.includes('complete')) return undefined;
    if (closedBy === 'a colleague') service.put({ ...record, user_closed: 'Rui' });
    return { status: 504, isProcessed: closedBy === 'this call' };
  });
  expect(Boolean(await completeTask(record, { successText: () => 'done' }, {}))).toBe(isDone);
  expect(notices).toEqual([isDone ? 'success: done' : NOT_CLOSED]);
});

test('if a first answer has closed the task although it seemed to fail, it counts in place of the second', async () => {
  const service = playTaskService(openTask());
  const adjusts: Completion = {
    raiseBefore: [
      {
        ...always,
        kind: 'rg',
        when: (it) => it.create_rg_task,
        ifAlreadyOpen: 'warn',
        onFail: 'keep task open',
      },
    ],
    raiseAfter: [
      {
        ...always,
        kind: 'ae',
        when: (it) => it.create_ae_task,
        ifAlreadyOpen: 'silent',
        onFail: 'tell',
      },
    ],
    successText: () => 'done',
  };
  // The line dies while the service closes the task.
  service.failWhen(() =>
    service.writes.length > 0 ? { status: 504, isProcessed: true } : undefined,
  );
  await completeTask({ ...record, create_ae_task: true }, adjusts, {});
  service.failWhen(() => undefined);
  const second = { ...record, date_closed: '2026-03-02T09:05:00-03:00', create_rg_task: true };
  expect(await completeTask(second, adjusts, {})).toMatchObject({ create_ae_task: true });
  // The stock adjustment (`ae`) belongs to the first answer. The second one asked for restocking (`rg`).
  expect(stepsOf(service)).toBe('complete ae');
  expect(notices).toEqual([
    NOT_CLOSED,
    'warning: Este alerta já foi tratado com a sua primeira resposta.',
  ]);
});

test('a kind can give a label prices of its own, and has its own words for a failure', async () => {
  const { writes } = playOpenTask({ complete: 400 });
  const audit: Completion = {
    raiseBefore: [
      {
        ...always,
        kind: 'ee',
        ifAlreadyOpen: 'warn',
        onFail: 'keep task open',
        describe: ({ product_name }, { product }) => ({
          product: {
            longName: product_name,
            priceDizezuvu: '8',
            priceCurrent: product?.priceCurrent,
          },
          data: { priceNew: '9' },
        }),
      },
    ],
    successText: () => 'done',
    failureTexts: { complete: 'A auditoria segue aberta' },
  };
  await completeTask(record, audit, { product: { priceCurrent: '8.5' } as never });
  expect(writes[0]?.body).toMatchObject({
    product_name: 'Pão',
    old_price: 8,
    new_price: 9,
    current_price: 8.5,
  });
  expect(notices).toEqual(['error: A auditoria segue aberta']);
});

test('changes by others stay in the closed task, and are in its follow-ups, too', async () => {
  const seen = { ...record, ...OPEN, unit: 'UN' };
  const { writes } = playTaskService({ ...seen, product_name: 'Pão Francês' });
  const answered: ITask = { ...seen, state: 'COMPLETED', user_closed: 'Ana', unit: 'KG' };
  await completeTask(answered, completion, { seen });
  const [restocking, , closed] = writes.map(({ body }) => body);
  expect(restocking).toMatchObject({ product_name: 'Pão Francês', unit: 'KG' });
  expect(closed).toMatchObject({ product_name: 'Pão Francês', unit: 'KG', user_closed: 'Ana' });
  expect(notices).toEqual(['success: done, new: rg,ee,ae']);
});

test('if no follow-up can be made from the product’s record, the user reads the same as after a refusal', async () => {
  const { writes } = playOpenTask();
  const describe = () => {
    throw new TypeError('a product that reads like no product');
  };
  const [first, ...others] = completion.raiseBefore ?? [];
  const raiseBefore = first ? [{ ...first, describe }, ...others] : [];
  await completeTask(record, { ...completion, raiseBefore }, {});
  expect(writes).toEqual([]);
  expect(notices).toEqual([RG_FAILED]);
});

test('if a restocking task can’t be raised, the user reads the words of the alert’s kind', async () => {
  playOpenTask({ rg: 500 });
  const failureTexts = { rg: 'Sem reabastecimento' };
  await completeTask(record, { ...completion, failureTexts }, {});
  expect(notices).toEqual(['error: Sem reabastecimento']);
});

test('nothing is sent before the service knows that the task was opened', async () => {
  const { writes } = playOpenTask();
  let settle = () => {};
  const opening = new Promise<void>((resolve) => {
    settle = resolve;
  });
  const successText: Completion['successText'] = (_, __, note) => `Feito. ${note}`;
  const isDone = completeTask(record, { successText }, { opening, note: 'Brigada criada' });
  await new Promise((resolve) => setTimeout(resolve));
  expect(writes).toEqual([]);
  settle();
  await isDone;
  expect(notices).toEqual(['success: Feito. Brigada criada']);
});
