import { type IStore, type ITask, SettingsClient } from '@mobile/ondra-br-common-components';
import { beforeEach, expect, test, vi } from 'vitest';
import { type Call, playServices } from '../../../common-components/testing/play-services';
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
  // What is in doubt about a task stays so until the app ends.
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
const completion: Completion = {
  before: [
    { ...always, kind: 'rg', on409: 'warn', onFail: 'stop' },
    { ...always, kind: 'ee', on409: 'silent', onFail: 'stop' },
  ],
  after: [
    { ...always, kind: 'ae', on409: 'silent', onFail: 'tell' },
    { ...always, kind: 'rg', when: () => false, on409: 'warn', onFail: 'stop' },
  ],
  ok: (_, created) => `done, new: ${[...created]}`,
};

const RG_OPEN = 'warning: Já há um alerta de reabastecimento pendente para esse produto.';
const RG_FAILED = 'error: Não foi possível criar o alerta para reabaster e encerrar a tarefa.';
const NOT_CLOSED = 'error: Não foi possível tratar o alerta. Tente novamente em alguns instantes.';
const HANDLED = 'warning: Outra pessoa já tratou esta tarefa. Nada foi enviado.';
const RG_UNKNOWN =
  'error: Não se sabe se a tarefa de reabastecimento foi criada. Esta segue aberta: tente novamente em alguns instantes.';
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

/** What the service has of the task. */
const kept = (...found: Partial<ITask>[]) => ({
  result: found.map((fields) => ({ ...record, ...fields })),
});

/** The service has the task as it is now, and answers what writes with such a status. Gives the calls that write. */
function playWrites(statusOf: (path: string) => number = () => 200, now: Partial<ITask> = OPEN) {
  const writes: Call[] = [];
  playServices((call) => {
    if (call.path.includes('query')) return { body: kept(now) };
    writes.push(call);
    return { status: statusOf(call.path), body: {} };
  });
  return writes;
}

const stepOf = (path: string) => /\w+(?=\?|$)/.exec(path)?.[0] ?? '';

test.each([
  ['all goes well', {}, 'rg ee complete ae', ['success: done, new: rg,ee,ae'], true],
  [
    'all is open already',
    { rg: 409, ee: 409, ae: 409 },
    'rg ee complete ae',
    [RG_OPEN, 'success: done, new: '],
    true,
  ],
  ['the first is refused', { rg: 500 }, 'rg', [RG_FAILED], false],
  ['the answer to the first is lost', { rg: 504 }, 'rg', [RG_UNKNOWN], false],
  ['the task is not closed', { complete: 400 }, 'rg ee complete', [NOT_CLOSED], false],
  ...[
    { status: 400, told: AE_REFUSED },
    { status: 500, told: AE_FAILED },
    { status: 504, told: AE_UNKNOWN },
  ].map(
    ({ status, told }) =>
      [
        `the last is answered with ${status}`,
        { ae: status },
        'rg ee complete ae',
        [told, 'success: done, new: rg,ee'],
        true,
      ] as [string, Record<string, number>, string, string[], boolean],
  ),
])('%s', async (_, statuses: Record<string, number>, order, told, isDone) => {
  const calls = playWrites((path) => statuses[stepOf(path)] ?? 200);
  expect(await completeTask(record, completion, {})).toBe(isDone ? record : undefined);
  expect(calls.map(({ path }) => stepOf(path)).join(' ')).toBe(order);
  expect(notices).toEqual(told);
});

test.each([
  ['a colleague was quicker', [{ user_closed: 'Rui' }], 200, 'query', HANDLED],
  ['the service no longer has the task', [{ hash: 'b' }], 200, 'query', HANDLED],
  ['nobody knows whether it is still open', [], 500, 'query', NOT_CLOSED],
  ['an earlier try has arrived', [{}], 200, 'query ae', 'success: done, new: ae'],
])('when %s, nothing is written over it', async (_, found, status, order, told) => {
  const calls = playServices(({ path }) =>
    path.includes('query') ? { status, body: kept({ hash: 'c' }, ...found) } : { body: {} },
  );
  await completeTask(record, completion, {});
  expect(calls.map(({ path }) => stepOf(path)).join(' ')).toBe(order);
  expect(calls[0]?.body.query).toMatchObject({ store: 'B031', type: 'asv' });
  expect(notices).toEqual([told]);
});

test('what the answer has led to before a colleague was quicker is not denied', async () => {
  playWrites(undefined, { user_closed: 'Rui' });
  await completeTask(record, completion, { note: 'Brigada criada com sucesso' });
  expect(notices).toEqual([
    'warning: Outra pessoa já tratou esta tarefa. Brigada criada com sucesso',
  ]);
});

test.each([
  ['of this answer', { date_closed: '2026-03-02T12:00:00.000Z' }, true],
  ['of a colleague', { user_closed: 'Rui', date_closed: '2026-03-02T12:00:00.000Z' }, false],
  ['not yet', OPEN, false],
])('no answer comes, and the task is closed by that %s', async (_, fields, isDone) => {
  let now = OPEN;
  playServices(({ path }) => {
    if (path.includes('query')) return { body: kept(now) };
    now = fields;
    return { status: 504 };
  });
  expect(Boolean(await completeTask(record, { ok: () => 'done' }, {}))).toBe(isDone);
  expect(notices).toEqual([isDone ? 'success: done' : NOT_CLOSED]);
});

test('who answers differently after a lost answer hears that the first one counts, and gets what that asked for', async () => {
  let closed: ITask | undefined;
  let isLineDead = true;
  const calls = playServices(({ path, body }) => {
    if (path.includes('complete')) closed = body;
    if (path.includes('complete')) return { status: 504 };
    if (!path.includes('query')) return { body: {} };
    return isLineDead && closed ? { status: 504 } : { body: { result: [closed ?? open()] } };
  });
  const open = () => ({ ...record, ...OPEN });
  const adjusts: Completion = {
    before: [
      { ...always, kind: 'rg', when: (it) => it.create_rg_task, on409: 'warn', onFail: 'stop' },
    ],
    after: [
      { ...always, kind: 'ae', when: (it) => it.create_ae_task, on409: 'silent', onFail: 'tell' },
    ],
    ok: () => 'done',
  };
  await completeTask({ ...record, create_ae_task: true }, adjusts, {});
  isLineDead = false;
  const now = { ...record, date_closed: '2026-03-02T09:05:00-03:00', create_rg_task: true };
  expect(await completeTask(now, adjusts, {})).toMatchObject({ create_ae_task: true });
  expect(calls.map(({ path }) => stepOf(path)).join(' ')).toBe('query complete query query ae');
  expect(notices).toEqual([
    NOT_CLOSED,
    'warning: Este alerta já foi tratado com a sua primeira resposta.',
  ]);
});

test('an audit tells of its own prices, in its own words', async () => {
  const calls = playWrites((path) => (path.includes('complete') ? 400 : 200));
  const audit: Completion = {
    before: [
      {
        ...always,
        kind: 'ee',
        on409: 'warn',
        onFail: 'stop',
        about: ({ product_name }, { product }) => ({
          product: {
            longName: product_name,
            priceDizezuvu: '8',
            priceCurrent: product?.priceCurrent,
          },
          data: { priceNew: '9' },
        }),
      },
    ],
    ok: () => 'done',
    failed: { complete: 'A auditoria segue aberta' },
  };
  await completeTask(record, audit, { product: { priceCurrent: '8.5' } as never });
  expect(calls[0]?.body).toMatchObject({
    product_name: 'Pão',
    old_price: 8,
    new_price: 9,
    current_price: 8.5,
  });
  expect(notices).toEqual(['error: A auditoria segue aberta']);
});

test('what others have changed since the task was seen stays, and what follows tells of it', async () => {
  const seen = { ...record, ...OPEN, unit: 'UN' };
  const calls = playWrites(undefined, { ...seen, product_name: 'Pão Francês' });
  const answered: ITask = { ...seen, state: 'COMPLETED', user_closed: 'Ana', unit: 'KG' };
  await completeTask(answered, completion, { seen });
  const [restocking, , closed] = calls.map(({ body }) => body);
  expect(restocking).toMatchObject({ product_name: 'Pão Francês', unit: 'KG' });
  expect(closed).toMatchObject({ product_name: 'Pão Francês', unit: 'KG', user_closed: 'Ana' });
  expect(notices).toEqual(['success: done, new: rg,ee,ae']);
});

test('a follow-up that can not be made of the product is told like one that is refused', async () => {
  const calls = playWrites();
  const about = () => {
    throw new TypeError('a product that reads like no product');
  };
  const [first, ...others] = completion.before ?? [];
  const before = first ? [{ ...first, about }, ...others] : [];
  await completeTask(record, { ...completion, before }, {});
  expect(calls).toEqual([]);
  expect(notices).toEqual([RG_FAILED]);
});

test('a label that can not be raised is told in the words of its kind', async () => {
  playWrites(() => 500);
  const failed = { rg: 'Sem reabastecimento' };
  await completeTask(record, { ...completion, failed }, {});
  expect(notices).toEqual(['error: Sem reabastecimento']);
});

test('a task is not closed from another store, where its follow-ups would be raised', async () => {
  const calls = playServices(() => ({ body: {} }));
  const store = { id: 'B034' } as IStore;
  expect(await completeTask(record, completion, { store })).toBeUndefined();
  expect(calls).toEqual([]);
  expect(notices).toEqual([
    'warning: Esta tarefa é da loja B031. Selecione essa loja para concluí-la.',
  ]);
});

test('nothing is sent before the service knows that the task was opened', async () => {
  const calls = playWrites();
  let settle = () => {};
  const opening = new Promise<void>((resolve) => {
    settle = resolve;
  });
  const ok: Completion['ok'] = (_, __, note) => `Feito. ${note}`;
  const isDone = completeTask(record, { ok }, { opening, note: 'Brigada criada' });
  await new Promise((resolve) => setTimeout(resolve));
  expect(calls).toEqual([]);
  settle();
  await isDone;
  expect(notices).toEqual(['success: Feito. Brigada criada']);
});
