import { describe, expect, test, vi } from 'vitest';
import { withPermit } from '../../../platform/testing/with-permit';
import { playServices } from '../../testing/play-services';
import AuditPriceClient from './audit-price-client';
import BIClient from './bi-client';
import DizezuvuProductClient from './dizezuvu-product-client';
import DonnationsClient from './donnations-client';
import InjectorClient from './injector-client';
import ManageDBClient from './manage-db-client';
import QidClient from './qid-client';
import SettingsClient from './settings-client';
import StoreClient from './store-client';
import TasksClient from './tasks-client';
import UserDiscountClient from './user-discount-client';
import VeqClient from './veq-client';

vi.mock('@team_tovi/kelpa', () => ({ Api: {} }));

const raised = (error: Error) => error.name;

describe.each([{ result: 'text' }, 'a text', 'null'])('where a list is expected, %j', (body) => {
  test('is a failure, not an empty list', async () => {
    playServices(() => ({ body }));
    // An answer that can't be read counts as none: that is status 504, or null at the older clients.
    expect((await withPermit(TasksClient).findTasksByQuery({})).status).toBe(504);
    expect((await withPermit(TasksClient).findTasksByAggregation([])).status).toBe(504);
    expect((await withPermit(BIClient).getVendasByStoreAndId('A', '1', 'B')).status).toBeNull();
  });
});

test.each([
  ['audits', () => withPermit(AuditPriceClient).find('MARAUJO')],
  ['donations', () => withPermit(DonnationsClient).listDonnations('B031')],
  ['sales', () => withPermit(BIClient).getVendasByStoreAndId('MARAUJO', '1', 'B031')],
  ['competitors', () => withPermit(ManageDBClient).getCompetitorByLocation('PB', 'Patos')],
  ['price at the tills', () => withPermit(DizezuvuProductClient).getProductByEan('789', '31')],
])('an answer without a body means that there are no %s', async (_, ask) => {
  playServices(() => ({}));
  expect(await ask()).toEqual({ status: 200, data: [], message: 'success' });
});

test.each([{ body: '' }, { body: {} }, { body: { discounts: null, sales: null } }])(
  'an employee without discounts gets %j',
  async (answer) => {
    playServices(() => answer);
    expect(await withPermit(UserDiscountClient).getByCpf('529')).toEqual({
      discounts: [],
      sales: [],
    });
  },
);

test('an answer that is no list of stores throws, but an empty answer is no failure', async () => {
  const answers = [{ an: 'object' }, 'null'];
  playServices(() => ({ body: answers.shift() }));
  expect(await withPermit(StoreClient).getByAplicativoId('1').catch(raised)).toBe('HttpError');
  expect(await withPermit(StoreClient).getByAplicativoId('1')).toBeNull();
});

test('an empty answer about a store gives an empty record', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  playServices(() => ({ body: 'null' }));
  expect(await withPermit(StoreClient).getStoreByID('B031')).toEqual({});
});

test('a row that can’t be read is left out, and the others stay', async () => {
  const task = { hash: 'a', history: null };
  const stores = [null, { Loja: null }, { Loja: { id: 'B031' } }];
  const tickets = [{}, { ConsultaVEQ: { numTicket: '1', historico: null } }];
  const answers = [{ result: [null, {}, task], maxLength: 3 }, stores, tickets];
  playServices(() => ({ body: answers.shift() }));
  const { data } = await withPermit(TasksClient).findTasksByQuery({});
  expect(data.result).toEqual([{ hash: 'a', history: [] }]);
  expect(await withPermit(StoreClient).getByAplicativoId('1')).toEqual([{ Loja: { id: 'B031' } }]);
  expect(await withPermit(VeqClient).getByUserAd('a')).toEqual([
    { ConsultaVEQ: { numTicket: '1', historico: [] } },
  ]);
});

test('gaps in a task’s history are left out, whichever way the task comes', async () => {
  const user = { sAMAccountName: 'ANA', cn: 'Ana' } as never;
  SettingsClient.setState({ USER_DETAIL: user, STORE: { Loja: { id: 'B031', Nome: 'Loja' } } });
  const step = { type_action: 'STARTED' };
  const task = { hash: 'a', history: [null, step] };
  const answers = [{ result: [task] }, [task], task];
  playServices(() => ({ body: answers.shift() }));
  const found = await withPermit(TasksClient).findTasksByQuery({});
  const rows = await withPermit(TasksClient).findTasksByAggregation([]);
  const raised = await withPermit(InjectorClient).create({ sku: 7 }, 'rg');
  const whole = { hash: 'a', history: [step] };
  expect([found.data.result, rows.data, raised.data]).toEqual([[whole], [whole], whole]);
});

test('a donation whose status came as a number has it as a text', async () => {
  playServices(() => ({ body: [null, { idVdaAssist: 80131, status_name: 4, nfe: null }] }));
  const { data } = await withPermit(DonnationsClient).listDonnations('B031');
  expect(data).toEqual([{ idVdaAssist: '80131', status_name: '4', nfe: null }]);
});

const ofStore = { params: { IT_LOJAS: ['B031'] } };

test.each([
  [
    { ET_DESTINOS: null, ET_DEPOSITOS: [null, { DEPOSITO: 'D' }] },
    { ET_DEPOSITOS: [{ DEPOSITO: 'D' }] },
  ],
  [{ ET_DESTINOS: {} }, {}],
  [{ ET_DESTINOS: { COD: '1' } }, { ET_DESTINOS: [{ COD: '1' }] }],
  ['null', null],
])('an answer of the ERP, %j, has lists of records or none', async (body, data) => {
  playServices(() => ({ body }));
  expect(await withPermit(QidClient).getDestino(ofStore)).toEqual({
    status: 200,
    data,
    message: 'success',
  });
});

test('where the ERP should answer with a record, a text is a failure', async () => {
  playServices(() => ({ body: 'a text' }));
  expect((await withPermit(QidClient).getDestino(ofStore)).status).toBe(504);
});
