import { clock } from '@mobile/platform';
import { afterAll, beforeAll, describe, expect, test, vi } from 'vitest';
import { withPermit } from '../../../platform/testing/with-permit';
import { playServices } from '../../testing/play-services';
import AuditPriceClient from './audit-price-client';
import AuthClient from './auth-client';
import BIClient from './bi-client';
import DizezuvuProductClient from './dizezuvu-product-client';
import DonnationsClient from './donnations-client';
import EXClient from './exchange-currency-client';
import FirebaseClient from './firebase-client';
import ManageDBClient from './manage-db-client';
import MaterialClient from './material-client';
import MerchandiseReceiptClient from './merchandise-receipt-client';
import MinimumStockClient from './minimum-stock-client';
import MonitoringClient from './monitoring-client';
import OrderStoreClient from './order-store-client';
import PricefyClient from './pricefy-client';
import ProtocolGenerationClient from './protocol-generation-client';
import QidClient from './qid-client';
import type { IPrintJob, ITask } from './records';
import StorageClient from './storage-client';
import TasksClient from './tasks-client';
import UserDiscountClient from './user-discount-client';
import ValidateNFeClient from './validate-nfe-client';
import ValidityBrigadeClient from './validity-brigade-client';
import VeqClient from './veq-client';

vi.mock('@team_tovi/kelpa', () => ({ Api: { snackbar: { error: () => {} } } }));

beforeAll(() => {
  clock.set(new Date('2024-05-31T15:00:00Z'));
  AuthClient.setState({ ACCESS_TOKEN: 'token' });
});
afterAll(() => clock.set());

const BEARER = { Authorization: 'Bearer token' };
const KEY = { apiKey: expect.stringMatching(/^\w{32}$/) };

/** What a caller gets for `answer`, and for a refusal with status 500. */
interface Outcome {
  headers?: object;
  ok: unknown;
  failed: unknown;
  answer?: unknown;
}

const ANSWER = [{ the: 'answer' }];

const RECORD: Outcome = {
  ok: { status: 200, data: ANSWER, message: 'success' },
  failed: { status: 500, data: [], response: { data: { message: 'why' } } },
};

/** The caller gets only the body of the answer, and `otherwise` after a refusal. */
const bodyOr = (otherwise: unknown): Outcome => ({ ok: ANSWER, failed: otherwise });
/** The same outcome for a service that sends `answer` in place of `ANSWER`. */
const answering = (answer: unknown, outcome: Outcome): Outcome => ({
  ...outcome,
  answer,
  ok: outcome === RECORD ? { status: 200, data: answer, message: 'success' } : answer,
});
/** Where the service answers with a record that has lists in it. */
const ONE_RECORD = answering({ the: 'answer' }, RECORD);
const withKey = (outcome: Outcome): Outcome => ({ ...outcome, headers: { ...BEARER, ...KEY } });
const raised = (error: unknown) => ({ raised: (error as Error).message });
const BODY_OR_RAISE = bodyOr({ raised: 'Request failed with status code 500' });

type Row = [call: () => Promise<unknown>, request: string, body?: unknown, outcome?: Outcome];

const task = { _id: '1', hash: 'h', type: 'rg' } as ITask;
const job = { ...task, error_count: 3, error_message: 'Sem papel' } as IPrintJob;
const item = { sku: '1', quantity: '2.500' };
const body = { any: 'member' } as never;

/** The requests that the clients send, by service. A row without an outcome gives a result record. */
const CALLS: Record<string, Row[]> = {
  tasks: [
    [
      () => withPermit(TasksClient).findTasksByQuery({ store: 'B031' }),
      'POST /tasks/v1/fetch/tasks/query',
      { query: { store: 'B031' }, skip: 0, limit: 1000, sort: { created_at: -1 }, projection: {} },
      answering({ result: ANSWER, maxLength: 1 }, RECORD),
    ],
    [
      () => withPermit(TasksClient).findTasksByAggregation([{ $match: {} }]),
      'POST /tasks/v1/fetch/tasks/aggregation',
      [{ $match: {} }],
    ],
    [() => withPermit(TasksClient).findTasksByStats([]), 'POST /tasks/v1/stats/aggregation', []],
    [
      () => withPermit(TasksClient).findTasksByFilter('B031', ['rg']),
      'POST /tasks/v1/fetch/tasks/pendings/store',
      { origin: 'redis', store: 'B031', type: ['rg'] },
    ],
    [() => withPermit(TasksClient).update(task), 'POST /tasks/v1/manage/update', task],
    [() => withPermit(TasksClient).complete(task), 'POST /tasks/v1/manage/complete', task],
    [
      () => withPermit(TasksClient).print([job]),
      'POST /tasks/v1/ee/print',
      { tasks: [{ ...task, error_count: 0, error_message: null }] },
    ],
    [
      () => withPermit(TasksClient).getPrinters('B/1'),
      'GET /tasks/v1/ee/mobile-printers-list/B%2F1',
      undefined,
      ONE_RECORD,
    ],
    [
      () => withPermit(TasksClient).printMobileNow('printer', 'tag', 'USER', 'B031', '0001', '3'),
      'POST /tasks/v1/ee/mobile-print',
      {
        params: {
          IT_RETORNO: [],
          I_CODAUD: '',
          I_FINALIZAR: '',
          I_FUNCAO: 'F9',
          I_IMPMOVEL: 'X',
          I_IMPRESSAO: 'X',
          I_IMPRESSORA: 'printer',
          I_LOJA: 'B031',
          I_MERCADORIA: '0001',
          I_MODELO_ETIQUETA: 'tag',
          I_QTDE_ETIQUETA: '3',
          I_REPOSICAO: '',
          I_USUARIO: 'USER',
        },
      },
    ],
  ],

  products: [
    [
      () => withPermit(MaterialClient).getProduct({ store: 'B031', sku: 7, brigada: true }),
      'POST /material/v1/find/one',
      { store: 'B031', ean: '', sku: 7, managementData: true, brigade: true, werehouse: '0001' },
      { ...RECORD, failed: { status: 500, data: undefined } },
    ],
    [
      () => withPermit(MaterialClient).stockNeighborhood('B031', '7', 'sap', 'Velk'),
      'POST /material/v1/find/stockNeighborhood',
      { store: 'B031', sku: '7', erp: 'sap', material_consult: 'Velk' },
    ],
    [
      () => withPermit(DizezuvuProductClient).getProductByEan('789', '031'),
      'POST /pos/consult/item',
      { codigoLoja: 31, listaEans: ['789'] },
    ],
  ],

  'sales reports': [
    [
      () => withPermit(BIClient).getVendasByStoreAndId('ANA', 'F7', 'B031'),
      'GET /bi/v1/weekSale/ANA/F7/B031',
      undefined,
      { ...RECORD, failed: { status: 500, data: [] } },
    ],
    [
      () => withPermit(BIClient).getVendasByUF('ANA', '7', '4000', '2024-05-03', '2024-05-31'),
      'GET /bi/v1/flagSale/ANA/7/4000/2024-05-03/2024-05-31',
      undefined,
      { ...RECORD, failed: { status: 500, data: [] } },
    ],
  ],

  'ERP gateway': [
    [
      () => withPermit(DonnationsClient).checkTypeOrder('A/B'),
      'GET /gateway/v1/donnation/checkTypeOrder/A%2FB',
    ],
    [
      () => withPermit(DonnationsClient).findBeneficiary('529'),
      'GET /gateway/v1/donnation/findBeneficiary/529',
    ],
    [
      () => withPermit(DonnationsClient).listDonnations('B031'),
      'POST /gateway/v1/donnation/listDonnations',
      {
        store: 'B031',
        startDate: '2024-05-01T12:00:00.000Z',
        endDate: '2024-05-31T12:00:00.000Z',
      },
    ],
    [
      () =>
        withPermit(DonnationsClient).create({
          store: 'B031',
          products: [item, { sku: '2' }],
        } as never),
      'POST /gateway/v1/donnation/create',
      {
        store: 'B031',
        products: [
          { sku: '1', quantity: 2.5 },
          { sku: '2', quantity: null },
        ],
      },
    ],
    [
      () =>
        withPermit(MinimumStockClient).setNewMinimum({ sku: '123456', newMinimum: '2' } as never),
      'POST /gateway/v1/minimum-stock/create',
      { sku: '000000000000123456', newMinimum: '2' },
    ],
    [
      () => withPermit(ValidateNFeClient).consultNFeByCode('key', 'ANA'),
      'POST /gateway/v1/validate-nfe/validation/findByCode',
      { params: { I_ACESS_KEY: 'key', USUSEGLEITURA: 'ANA' } },
      ONE_RECORD,
    ],
    [
      () => withPermit(ValidateNFeClient).validateNFe('77', 'ANA'),
      'POST /gateway/v1/validate-nfe/validation/validateByCode',
      { params: { DOCNUM: '77', USUSAIDA: 'ANA' } },
    ],
    [
      () => withPermit(OrderStoreClient).supplyInfo(body),
      'POST /gateway/v1/order-store/material/supply/info',
      body,
      ONE_RECORD,
    ],
    [
      () => withPermit(OrderStoreClient).deliveryType(body),
      'POST /gateway/v1/order-store/delivery/type',
      body,
    ],
    [
      () => withPermit(OrderStoreClient).create(body),
      'POST /gateway/v1/order-store/collection/create',
      body,
    ],
    [
      () => withPermit(QidClient).getDestino(body),
      'POST /gateway/v1/goods-movements/destination',
      body,
      ONE_RECORD,
    ],
    [
      () => withPermit(QidClient).getMotive(body),
      'POST /gateway/v1/goods-movements/reasons',
      body,
      ONE_RECORD,
    ],
    [() => withPermit(QidClient).create(body), 'POST /gateway/v1/goods-movements/moved', body],
    [
      () => withPermit(ValidityBrigadeClient).getDataProduct(body),
      'POST /gateway/v1/validity-brigade/brigade/validate',
      body,
      answering({ E_CODSAP: '42' }, RECORD),
    ],
    [
      () => withPermit(ValidityBrigadeClient).insertValidity(body),
      'POST /gateway/v1/validity-brigade/brigade/insert',
      body,
    ],
    [
      () => withPermit(ValidityBrigadeClient).removeValidity(body),
      'POST /gateway/v1/validity-brigade/brigade/update',
      body,
    ],
  ],

  'goods receipt': [
    [
      () => withPermit(MerchandiseReceiptClient).getRefuseInvoiceOptionsList(),
      'GET /receipt/order/refusal/reason',
      undefined,
      withKey(bodyOr([])),
    ],
    [
      () => withPermit(MerchandiseReceiptClient).getInvoiceDetails('B031', '45', '99'),
      'POST /receipt/order/consult',
      { params: { centerCode: 'B031', invoiceNumber: '99', purchaseNumber: '45' } },
      withKey({ answer: { items: [null, {}] }, ok: [{ items: [{}] }], failed: [] }),
    ],
    [
      () =>
        withPermit(MerchandiseReceiptClient).handleInvoiceRefusal({
          companyCode: 'Dorsavine',
        } as never),
      'POST /receipt/order/refusal',
      { companyCode: 'BR05' },
      withKey(bodyOr([])),
    ],
    [
      () =>
        withPermit(MerchandiseReceiptClient).handleFinalizeInvoice({
          // With the blank at its end this is no known company. All unknown ones get "BR02".
          companyCode: 'tessar ',
          NfDetail: [{ sku: ['1'], attempts: 2, countIsHigher: true, uncounted: true }],
        } as never),
      'POST /receipt/order/finish',
      { companyCode: 'BR02', function: 'finish', NfDetail: [{ sku: ['1'], countIsHigher: true }] },
      withKey({ ok: { message: 'success', status: 200 }, failed: { message: 'why', status: 500 } }),
    ],
    [
      () => withPermit(MerchandiseReceiptClient).saveCache('4599', [item]),
      'POST /receipt/store',
      { hash: '4599', data: [item] },
      withKey(RECORD),
    ],
    [
      () => withPermit(MerchandiseReceiptClient).updateCache('4599', [item]),
      'POST /receipt/update',
      { hash: '4599', data: [item] },
      withKey(RECORD),
    ],
    [
      () => withPermit(MerchandiseReceiptClient).getCache('4599'),
      'GET /receipt/find/4599',
      undefined,
      withKey({ answer: { data: [item] }, ok: [item], failed: undefined }),
    ],
    [
      () => withPermit(MerchandiseReceiptClient).removeCache('4599'),
      'DELETE /receipt/remove/4599',
      undefined,
      withKey(RECORD),
    ],
  ],

  'rights in the ERP': [
    [
      () => withPermit(MerchandiseReceiptClient).canResetNF(''),
      'POST /gateway/v1/permissions',
      { user_ad: '', transactions: ['ZVTRA_MONI_ENTRADA'] },
      {
        headers: KEY,
        answer: { permissions: [{ hasPermission: true }] },
        ok: true,
        failed: undefined,
      },
    ],
  ],

  'truck protocols': [
    [
      () => withPermit(ProtocolGenerationClient).getNfByKey('3524'),
      'GET /receipt/v1/protocol/getNfByKey?nu_danfe=3524',
      undefined,
      bodyOr([]),
    ],
    [
      () => withPermit(ProtocolGenerationClient).getNfByNumber('99', '1', '12/34'),
      'GET /receipt/v1/protocol/getNfByNumber?nu_notafiscal=99&nuSerie=1&nuCnpjFornecedor=12%2F34',
      undefined,
      bodyOr([]),
    ],
    [
      () => withPermit(ProtocolGenerationClient).getNfSameProtocol('5'),
      'GET /receipt/v1/protocol/getNfSameProtocol?idProtocolo=5',
      undefined,
      bodyOr([]),
    ],
    [
      () => withPermit(ProtocolGenerationClient).removeNfFromProtocol('99', '1', '12', '5'),
      'GET /receipt/v1/protocol/removeNfFromProtocol?idProtocolo=5&nu_notafiscal=99&nu_serie=1&nu_fornecedor=12',
      undefined,
      { ...RECORD, failed: 'erro' },
    ],
    [
      () => withPermit(ProtocolGenerationClient).getStoreMurvanelById('031'),
      'GET /receipt/v1/protocol/getStoreMurvanelById?cdLoja=031',
      undefined,
      bodyOr([]),
    ],
    [
      () => withPermit(ProtocolGenerationClient).createProtocol('529', '12', 'Ana', 'ABC', 'ANA'),
      'GET /receipt/v1/protocol/createProtocol?cpf=529&cnpjLoja=12&nmMotorista=Ana&placaVeiculo=ABC&idLogin=ANA',
      undefined,
      { ...RECORD, failed: 'erro' },
    ],
    [
      () => withPermit(ProtocolGenerationClient).addNfToProtocol('5', '12', '99', '1', 'ANA'),
      'GET /receipt/v1/protocol/addNfToProtocol?idProtocolo=5&nu_fornecedor=12&nu_notaFiscal=99&nu_serie=1&id_login=ANA',
      undefined,
      bodyOr([]),
    ],
    [
      () =>
        withPermit(ProtocolGenerationClient).updateStartDateReceiving(
          '5',
          '25/12/2024 10:30',
          // A letter for each argument shows whether all go out under the right names.
          ...(['c', 'd', 'e', 'f', 'g', 'h', 'i', 'j', 'k', 'l'] as const),
        ),
      'GET /receipt/v1/protocol/updateStartDateReceiving?idProtocolo=5&inicioRecebimento=12%2F25%2F2024%2010%3A30' +
        '&celularMotorista=c&nuRntrc=d&idLogin=e&nomeTransportador=f&cnpjTransportador=g&nomeAcompanhante=h' +
        '&cpfAcompanhante=i&nmMotorista=j&cpfMotorista=k&placa=l',
      undefined,
      bodyOr(undefined),
    ],
  ],

  files: [
    [() => withPermit(StorageClient).upload(body), 'POST /storage/v2/upload', body],
    [
      () => withPermit(StorageClient).getFileURL('a.png'),
      'POST /storage/v2/download',
      { filename: 'a.png', expireMax: false },
    ],
    [
      () => withPermit(StorageClient).getAllFileURL(['a.png']),
      'POST /storage/v2/download-list',
      { items: ['a.png'] },
    ],
    [
      () => withPermit(StorageClient).delete('a.png'),
      'POST /storage/v2/delete',
      { filename: 'a.png' },
    ],
  ],

  'audits, competitors, pushes and figures': [
    [() => withPermit(AuditPriceClient).create(body), 'POST /audited/create', body],
    [() => withPermit(AuditPriceClient).find('ANA'), 'GET /audited/find/ANA'],
    [() => withPermit(AuditPriceClient).findById('1'), 'GET /audited/findById/1'],
    [
      () => withPermit(AuditPriceClient).findEanAuditedItemsOfDay('ANA', '789'),
      'GET /audited/find/ANA/789',
    ],
    [() => withPermit(AuditPriceClient).update('1', body), 'POST /audited/update/1', body],
    [
      () => withPermit(ManageDBClient).getCompetitorByLocation('ba', 'São Félix'),
      'GET /params/v1/params/BA/S%C3%83O%20F%C3%89LIX/competitors',
    ],
    [
      () => withPermit(ManageDBClient).createCompetitor(body),
      'POST /params/v1/params/competitors',
      body,
    ],
    [
      () => withPermit(FirebaseClient).getTokenByUser('ANA'),
      'GET /push/find/user/ANA',
      undefined,
      bodyOr([]),
    ],
    [
      () => withPermit(FirebaseClient).sendNotification(body),
      'POST /push/send/push',
      body,
      bodyOr([]),
    ],
    [
      () => withPermit(MonitoringClient).getStatusSkuVtexJanis(),
      'GET /monitoring/br/v1/sku-vtex-janis/counter',
    ],
    [() => withPermit(PricefyClient).emit(body), 'POST /pricefy/pricefy/v2/label/create', body],
  ],

  vouchers: [
    [
      () => withPermit(EXClient).getTypeVoucher(),
      'GET /voucher/voucher/types',
      undefined,
      bodyOr([]),
    ],
    [
      () => withPermit(EXClient).getTypeVoucher(3),
      'GET /voucher/voucher/types?flagId=3',
      undefined,
      bodyOr([]),
    ],
    [
      () => withPermit(EXClient).validCpf('529', 1),
      'POST /voucher/user/valid-cpf',
      { cpf: '529', voucherType: 1 },
      bodyOr(undefined),
    ],
    [
      () => withPermit(EXClient).createVoucher(body),
      'POST /voucher/voucher',
      body,
      bodyOr(undefined),
    ],
    [
      () => withPermit(EXClient).getVouchers([new Date('2024-05-10T22:00:00Z')], '', false, 'B031'),
      'GET /voucher/voucher?store=B031&initial=2024-05-10T00%3A00%3A00.000Z&final=2024-05-10T23%3A59%3A59.000Z&search=',
      undefined,
      bodyOr(undefined),
    ],
    [
      () => withPermit(EXClient).getVouchers([new Date(0), new Date(1)]),
      'GET /voucher/voucher?imgs=true&initial=1970-01-01T00%3A00%3A00.000Z&final=1970-01-01T00%3A00%3A00.001Z',
      undefined,
      bodyOr(undefined),
    ],
    [
      () => withPermit(EXClient).getVouchers([new Date(0), new Date(1), new Date(2)]),
      'GET /voucher/voucher?imgs=true',
      undefined,
      bodyOr(undefined),
    ],
  ],

  'the user’s own': [
    [
      () => withPermit(VeqClient).getByUserAd('a&b'),
      'GET /veq/consulta?usuario=a%26b',
      undefined,
      { ...answering([{ ConsultaVEQ: { historico: [] } }], BODY_OR_RAISE), headers: KEY },
    ],
    [
      () => withPermit(VeqClient).getByTicket(12),
      'GET /veq/consulta?numTicketCAU=12',
      undefined,
      { ...answering([{ ConsultaVEQ: { historico: [] } }], BODY_OR_RAISE), headers: KEY },
    ],
    [
      () => withPermit(UserDiscountClient).getByCpf('529'),
      'GET /discount/getByCpf/529',
      undefined,
      answering({ discounts: ANSWER, sales: [] }, BODY_OR_RAISE),
    ],
  ],
};

describe.each(Object.entries(CALLS))('%s', (_, rows) => {
  test.each(
    rows.map(([call, request, sent, outcome = RECORD]) => ({ call, request, sent, outcome })),
  )('$request', async ({ call, request, sent, outcome }) => {
    const { answer = ANSWER, headers = BEARER, ok, failed } = outcome;
    const answers = [{ body: answer }, { status: 500, body: { message: 'why' } }];
    const calls = playServices(() => answers.shift() ?? {});

    const succeeded = await call();
    expect(`${calls[0]?.method} ${calls[0]?.path}`).toBe(request);
    expect(calls[0]?.body).toEqual(sent);
    const { Authorization, apiKey } = calls[0]?.headers ?? {};
    expect({ Authorization, apiKey }).toEqual({
      Authorization: undefined,
      apiKey: undefined,
      ...headers,
    });
    expect(succeeded).toEqual(ok);

    const result = await call().catch(raised);
    if (failed && typeof failed === 'object') expect(result).toMatchObject(failed);
    else expect(result).toBe(failed);
  });
});
