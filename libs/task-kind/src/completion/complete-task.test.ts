import { type IStore, type ITask, SettingsClient } from '@mobile/ondra-br-common-components';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { joinLiveLists } from '../steps/live-lists';
import { type Completion, completeTask } from './complete-task';

const notices = vi.hoisted(() => [] as string[]);
vi.mock('@team_tovi/kelpa', () => ({
  Api: {
    loading: { show: async () => {}, hide: () => {} },
    snackbar: {
      open: ({ type, text }: Record<string, string>) => notices.push(`${type}: ${text}`),
    },
  },
}));

/** A live line tells of every change. */
const hears = (task?: ITask) =>
  onTestFinished(joinLiveLists({ find: () => task, put: () => {}, refresh: () => {} }));

beforeEach(() => {
  hears(open);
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
  hash: 'a',
  sku: '0012',
  ean: '0789',
  product_name: 'Pão',
  user_closed: 'Ana',
  date_closed: '2026-03-02T09:00:00-03:00',
} as ITask;
const open: ITask = { ...record, state: 'PENDING', user_closed: undefined };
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
  ['the task is not closed', { complete: 500 }, 'rg ee complete', [NOT_CLOSED], false],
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
  const calls = playServices(({ path }) => ({ status: statuses[stepOf(path)] ?? 200, body: {} }));
  expect(await completeTask(record, completion, {})).toBe(isDone);
  expect(calls.map(({ path }) => stepOf(path)).join(' ')).toBe(order);
  expect(notices).toEqual(told);
});

test.each([
  ['a colleague was quicker', [{ ...record, user_closed: 'Rui' }], 200, 'query', HANDLED],
  ['the service no longer has the task', [], 200, 'query', HANDLED],
  ['nobody knows whether it is still open', [], 500, 'query', NOT_CLOSED],
  ['an earlier try has arrived', [record], 200, 'query ae', 'success: done, new: ae'],
])('when %s, nothing is written over it', async (_, result, status, order, told) => {
  hears(undefined);
  const calls = playServices(({ path }) =>
    path.includes('query') ? { status, body: { result } } : { body: {} },
  );
  await completeTask({ ...record, state: 'COMPLETED' }, completion, {});
  expect(calls.map(({ path }) => stepOf(path)).join(' ')).toBe(order);
  expect(notices).toEqual([told]);
});

test.each([
  ['of this answer', { user_closed: 'Ana', date_closed: '2026-03-02T12:00:00.000Z' }, true],
  ['of a colleague', { user_closed: 'Rui', date_closed: '2026-03-02T12:00:00.000Z' }, false],
  ['not yet', {}, false],
])('no answer comes, and the task is closed by that %s', async (_, kept, isDone) => {
  playServices(({ path }) =>
    path.includes('complete') ? { status: 504 } : { status: 200, body: { result: [kept] } },
  );
  expect(await completeTask(record, { ok: () => 'done' }, {})).toBe(isDone);
  expect(notices).toEqual([isDone ? 'success: done' : NOT_CLOSED]);
});

test('an audit tells of its own prices, in its own words', async () => {
  const calls = playServices(({ path }) => ({
    status: path.includes('complete') ? 500 : 200,
    body: {},
  }));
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
  expect(await completeTask(record, audit, { product: { priceCurrent: '8.5' } as never })).toBe(
    false,
  );
  expect(calls[0]?.body).toMatchObject({
    product_name: 'Pão',
    old_price: 8,
    new_price: 9,
    current_price: 8.5,
  });
  expect(notices).toEqual(['error: A auditoria segue aberta']);
});

test('a label that can not be raised is told in the words of its kind', async () => {
  playServices(() => ({ status: 500 }));
  const failed = { rg: 'Sem reabastecimento' };
  await completeTask(record, { ...completion, failed }, {});
  expect(notices).toEqual(['error: Sem reabastecimento']);
});

test('a task is not closed from another store, where its follow-ups would be raised', async () => {
  const calls = playServices(() => ({ body: {} }));
  const store = { id: 'B034' } as IStore;
  expect(await completeTask({ ...record, store: 'B031' }, completion, { store })).toBe(false);
  expect(calls).toEqual([]);
  expect(notices).toEqual([
    'warning: Esta tarefa é da loja B031. Selecione essa loja para concluí-la.',
  ]);
});

test('nothing is sent before the service knows that the task was opened', async () => {
  const calls = playServices(() => ({ status: 200, body: {} }));
  let settle = () => {};
  const opening = new Promise<void>((resolve) => {
    settle = resolve;
  });
  const ok: Completion['ok'] = (_, __, note) => `Feito. ${note}`;
  const isDone = completeTask(record, { ok }, { opening, note: 'Brigada criada' });
  await new Promise((resolve) => setTimeout(resolve));
  expect(calls).toEqual([]);
  settle();
  expect(await isDone).toBe(true);
  expect(notices).toEqual(['success: Feito. Brigada criada']);
});
