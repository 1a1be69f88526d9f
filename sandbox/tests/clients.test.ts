import { afterAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { withPermit } from '../../libs/platform/testing/with-permit';
import { startSandbox } from '../index';
import { beneficiaries } from '../services/gateway/donations';
import { invoiceKeys } from '../services/gateway/invoice-exits';
import { deliveries, protocolNumbers } from '../services/receiving/deliveries';
import { createSignedInStorage } from '../testing/signed-in';

const phone = vi.hoisted(() => ({ isNative: false }));

vi.mock('@capacitor/core', async (original) => ({
  ...(await original<typeof import('@capacitor/core')>()),
  Capacitor: { isNativePlatform: () => phone.isNative, getPlatform: () => 'android' },
  CapacitorHttp: {
    request: async ({ url }: { url: string }) => {
      const answer = await fetch(url);
      return { status: answer.status, headers: {}, data: await answer.text() };
    },
  },
}));

const sandbox = await startSandbox();
// The clients read their addresses from the page's own origin as they load.
vi.stubGlobal('location', { origin: sandbox.url });
const app = await import('@mobile/ondra-br-common-components');
const { StorageClient: OlderStorageClient } = await import('@mobile/older-clients');

beforeEach(() => {
  sandbox.reset();
  const stored = createSignedInStorage(sandbox.world, 'manager');
  app.AuthClient.setState(stored['@auth']);
  app.SettingsClient.setState({ ...stored.settings, DEVICE_TOKEN: 'phone-1' } as never);
});
afterAll(() => sandbox.stop());

const LOGIN = 'MARAUJO';
const CPF = '52998224725';
const STORE = 'B031';
const plain = sandbox.product('plain');
const sku = String(plain.sku);
const ean = String(plain.ean);
const longSku = sku.padStart(18, '0');
const { short, counted, countedInUnits, faraway, onWaitingTruck } = deliveries;
const onSameTruck = Object.values(deliveries).filter(
  ({ protocol }) => protocol === onWaitingTruck.protocol,
);

const text = expect.any(String);
const number = expect.any(Number);
const some = (record: object) => expect.arrayContaining([expect.objectContaining(record)]);

/** The body that came with a success. */
async function getData<Body>(call: Promise<{ status: number | null; data: Body }>): Promise<Body> {
  const { status, data } = await call;
  expect(status).toBe(200);
  return data;
}

function first<Item>(list: Item[]): Item {
  expect(list).not.toEqual([]);
  return list[0] as Item;
}

/** The status of a refusal. */
const getStatus = async (call: Promise<{ status: number | null }>) => (await call).status;

/** Finds an open task of the store, with labels to print (`ee`). */
async function openTask() {
  const { result } = await getData(
    withPermit(app.TasksClient).findTasksByQuery(
      { store: STORE, state: 'PENDING', type: 'ee' },
      0,
      1,
    ),
  );
  return first(result);
}

const stateOf = async (hash: string) => {
  const { result } = await getData(
    withPermit(app.TasksClient).findTasksByQuery({ store: STORE, hash }),
  );
  return result[0]?.state;
};

const consult = ({ order, number }: { order: string; number: string }) =>
  withPermit(app.MerchandiseReceiptClient).getInvoiceDetails(STORE, order, number);

type Row = [gives: string, ask: () => Promise<unknown>, expected: unknown];

/**
 * The app's real clients against the sandbox: both must mean the same addresses, keys and members. `withPermit` lets a
 * test make calls that change something, which the app makes only inside of `write`.
 */
const SERVICES: Record<string, Row[]> = {
  tasks: [
    [
      'the open tasks of a store, and how many there are',
      () =>
        getData(
          withPermit(app.TasksClient).findTasksByQuery({ store: STORE, state: 'PENDING' }, 0, 1),
        ),
      { result: some({ hash: text, type: text, created_at: text }), maxLength: number },
    ],
    [
      'the result of an aggregation over tasks',
      () =>
        getData(
          withPermit(app.TasksClient).findTasksByAggregation([
            { $match: { store: STORE, type: 'rg' } },
            { $group: { _id: '$type', count: { $sum: 1 } } },
          ]),
        ),
      [{ _id: 'rg', count: number }],
    ],
    [
      'counts by kind and state',
      () =>
        getData(
          withPermit(app.TasksClient).findTasksByStats([{ $match: { store: STORE, type: 'rg' } }]),
        ),
      some({ type: 'rg', store: STORE, state: text, count: number }),
    ],
    [
      'the open tasks of some kinds',
      () => getData(withPermit(app.TasksClient).findTasksByFilter(STORE, ['rg'])),
      some({ type: 'rg', store: STORE, state: 'PENDING' }),
    ],
    [
      'a changed task as it was written',
      async () => {
        const task = await openTask();
        await getData(withPermit(app.TasksClient).update({ ...task, state: 'CANCELED' }));
        return stateOf(task.hash);
      },
      'CANCELED',
    ],
    [
      'a finished task',
      async () => {
        const task = await openTask();
        await getData(withPermit(app.TasksClient).complete({ ...task, state: 'COMPLETED' }));
        return stateOf(task.hash);
      },
      'COMPLETED',
    ],
    [
      'a label job on its way to the printer',
      async () => {
        const task = await openTask();
        const job = { ...task, quantity_labels_sent: 1, printer_type: 'mobile' as const };
        await getData(withPermit(app.TasksClient).print([job]));
        return stateOf(task.hash);
      },
      'PROCESSING',
    ],
    [
      'the printers of a store and their labels',
      () => getData(withPermit(app.TasksClient).getPrinters(STORE)),
      {
        IT_IMPRESSORAS: some({ ZIMPRESSORA: text }),
        IT_ETIQUETA_MODELO: some({ ZLAY_COD: text, ZLAY_DESC: text }),
      },
    ],
    [
      "the printer's answer",
      () =>
        getData(
          withPermit(app.TasksClient).printMobileNow('ZEBRA', '01', LOGIN, STORE, longSku, '2'),
        ),
      { IT_RETORNO: [{ ZRETORNO: { FELD1: '2 etiqueta(s) enviada(s) para impressão' } }] },
    ],
    [
      'a new task once, and a refusal while it is open',
      async () => {
        const product = { sku: 1, longName: 'Pão' };
        const { hash, type } =
          (await getData(withPermit(app.InjectorClient).create(product, 'rg'))) ?? {};
        return [hash, type, await getStatus(withPermit(app.InjectorClient).create(product, 'rg'))];
      },
      [text, 'rg', 409],
    ],
  ],

  products: [
    [
      'a product by its bar code',
      () => getData(withPermit(app.MaterialClient).getProduct({ store: STORE, ean })),
      { sku: plain.sku, ean: plain.ean, longName: plain.name, priceCurrent: text, curve: text },
    ],
    [
      'a product by its SKU, with the figures that were asked for',
      () =>
        withPermit(app.MaterialClient).fetch({
          store: STORE,
          value: { type: 'sku', value: sku },
          params: { brigada: true, minimumStock: true },
        }),
      { sku: plain.sku, actualMinimum: text, brigadeDate: text },
    ],
    [
      'nothing for a code that no product has',
      () => getData(withPermit(app.MaterialClient).getProduct({ store: STORE, ean: '1' })),
      undefined,
    ],
    [
      'the stock of the stores around',
      () => getData(withPermit(app.MaterialClient).stockNeighborhood(STORE, sku, 'sap', 'sap')),
      some({ description: text, qtdy: text, unit: 'UN' }),
    ],
    [
      'the price at the tills',
      () => withPermit(app.DizezuvuProductClient).fetch(ean, '0031'),
      { codigoBarras: ean, valorOriginal: plain.price, valorOferta: number, promoAtivo: 0 },
    ],
    [
      'the sales of some weeks',
      () => getData(withPermit(app.BIClient).getVendasByStoreAndId(LOGIN, sku, STORE)),
      some({ semana: number, ano: number, qt_venda: number, vl_margem: number }),
    ],
    [
      'the sales of a banner by region',
      () =>
        getData(
          withPermit(app.BIClient).getVendasByUF(LOGIN, sku, '4002', '2026-11-01', '2026-11-28'),
        ),
      some({ des_regional: text, qt_venda: number, vl_vendaliquida: number, vl_custo: number }),
    ],
    [
      "the ERP's own record, on phones",
      async () => {
        phone.isNative = true;
        try {
          return [
            await withPermit(app.FioriClient).getProductByStoreAndSku(sku, STORE),
            (await withPermit(app.FioriClient).getProductByStoreAndEan(ean, STORE)).results[0],
            (await withPermit(app.FioriClient).getVendasByStoreAndId(STORE, sku)).d.results[0],
            (await withPermit(app.FioriClient).getNeighbourByStoreAndId(STORE, sku)).d.results[0],
          ];
        } finally {
          phone.isNative = false;
        }
      },
      [STORE, STORE, STORE, 'B034'].map((SiteID) => ({ SiteID, ArticleNumber: longSku })),
    ],
    [
      'the labels that were sent in bulk',
      () => getData(withPermit(app.PricefyClient).emit({})),
      {},
    ],
  ],

  'the ERP gateway': [
    [
      'the receiver of a donation, and the new donation in the next list',
      async () => {
        const { id } = first(beneficiaries);
        const { cod, name } = await getData(withPermit(app.DonnationsClient).findBeneficiary(id));
        const type = first(await getData(withPermit(app.DonnationsClient).checkTypeOrder(LOGIN)));
        const order = { beneficiaryId: cod, cnpj: id, orderType: type.id, store: STORE };
        const products = [{ sku, quantity: '2' }];
        const donation = { ...order, beneficiaryName: name, products } as never;
        const sale = await getData(withPermit(app.DonnationsClient).create(donation));
        const latest = first(await getData(withPermit(app.DonnationsClient).listDonnations(STORE)));
        return [latest.beneficiary, latest.idVdaAssist === sale && sale];
      },
      [beneficiaries[0]?.name, expect.stringMatching(/^0+\d+$/)],
    ],
    [
      'a new minimum stock',
      async () => {
        const change = { actualMinimum: '6', newMinimum: '18', sku, ean, store: STORE };
        await getData(withPermit(app.MinimumStockClient).setNewMinimum(change));
        const product = { store: STORE, sku, minimumStock: true };
        return (await getData(withPermit(app.MaterialClient).getProduct(product)))?.actualMinimum;
      },
      '18',
    ],
    [
      'an invoice whose goods then leave',
      async () => {
        const read = () =>
          getData(withPermit(app.ValidateNFeClient).consultNFeByCode(invoiceKeys.open, LOGIN));
        const { ET_HEADER, ET_ITENS, ET_CHECK_SAIDA } = await read();
        const header = first(ET_HEADER);
        await getData(withPermit(app.ValidateNFeClient).validateNFe(header.DOCNUM, LOGIN));
        const exit = {
          store: header.LOJA,
          accessKey: invoiceKeys.open,
          numNF: header.NFENUM,
          series: header.SERIE,
          nfeDate: header.DT_DOCUMENTO,
          nfeClient: header.NOME_PARCEIRO,
          productsNfe: ET_ITENS,
        };
        const receiver = { nameClient: 'Ana Lima', cpfClient: CPF };
        await getData(withPermit(app.ValidateNFeClient).saveValidateNFe(exit, receiver, LOGIN));
        const unknown = await getStatus(withPermit(app.ValidateNFeClient).validateNFe('1', LOGIN));
        return [ET_CHECK_SAIDA, (await read()).ET_CHECK_SAIDA, unknown];
      },
      [[], [{ USUARIO_SAIDA: LOGIN, DATA_SAIDA: text, HORA_SAIDA: text }], 404],
    ],
    [
      "a product's way of supply, and the number of its order",
      async () => {
        const { ET_REL_ZRIS } = await getData(
          withPermit(app.OrderStoreClient).supplyInfo({
            stores: [STORE],
            products: [{ sku: longSku }],
          }),
        );
        const row = first(ET_REL_ZRIS);
        const { E_DSTIPOENTREGA } = await getData(
          withPermit(app.OrderStoreClient).deliveryType({
            consult_tables: 'X',
            sku: row.MATNR,
            store: row.WERKS,
            type_mrp: row.DISMM,
          }),
        );
        const { ET_RETURN } = await getData(
          withPermit(app.OrderStoreClient).create({ items: [{} as never] }),
        );
        return [row, E_DSTIPOENTREGA, ET_RETURN];
      },
      [
        { MATNR: longSku, Z_FATOR_CONV: text, BSTME: text, VMD30D: text },
        'DIRETO LOJA',
        [{ MESSAGE: expect.stringContaining('criada com sucesso'), MESSAGE_V1: text }],
      ],
    ],
    [
      'the destinations and reasons of a movement of goods, and less stock after it',
      async () => {
        const stock = async () =>
          Number(
            (await getData(withPermit(app.MaterialClient).getProduct({ store: STORE, ean })))
              ?.stockInventory,
          );
        const before = await stock();
        const { ET_DESTINOS = [], ET_DEPOSITOS = [] } = await getData(
          withPermit(app.QidClient).getDestino({ params: { IT_LOJAS: [STORE] } }),
        );
        const IV_DESTINO = first(ET_DESTINOS).DESTINO;
        const { IT_MOTIVOS = [] } = await getData(
          withPermit(app.QidClient).getMotive({ params: { IV_TIPO_MOV: IV_DESTINO } }),
        );
        const line = {
          IV_DEPOSITO: first(ET_DEPOSITOS).DEPOSITO,
          IV_DESTINO,
          IV_EAN: 'X' as const,
          IV_MATERIAL: ean,
          IV_MOTIVO: first(IT_MOTIVOS).ID_MOTIVO,
          IV_ORIGEM: 'A' as const,
          IV_QUANTIDADE: '2',
          IV_USUARIO: LOGIN,
          IV_WERKS: STORE,
        };
        const { ES_MENSAGEM } = await getData(
          withPermit(app.QidClient).create({ params: { IT_MAT_MOV: [line] } }),
        );
        return [line, ES_MENSAGEM, before - (await stock())];
      },
      [{ IV_DEPOSITO: '0001', IV_MOTIVO: '01' }, { MENSAGEM: text }, 2],
    ],
    [
      'two expiry dates that came in the same second, of which one can be removed alone',
      async () => {
        const client = withPermit(app.ValidityBrigadeClient);
        const read = async () => {
          const place = { I_LOCAL: 'S' as const, I_LOJA: STORE, I_USUARIO: LOGIN };
          const question = { ...place, I_EAN11: ean, I_MATERIAL: '', I_DATA: '20261201' };
          const { E_CODSAP, ET_LISTA = [] } = await getData(
            client.getDataProduct({ params: question }),
          );
          return { I_MATERIAL: E_CODSAP, list: ET_LISTA };
        };
        const { I_MATERIAL, list: seeded } = await read();
        const entry = { I_LOJA: STORE, I_MATERIAL, I_EAN11: ean, I_VALIDADE: '20270131' };
        for (const I_QUANTIDADE of ['7', '8']) {
          await getData(client.insertValidity({ params: { ...entry, I_QUANTIDADE } as never }));
        }
        const { DATA, HORA } = first((await read()).list.slice(seeded.length));
        const key = { I_DATA: DATA, I_HORA: HORA, I_LOJA: STORE, I_MATERIAL };
        await getData(client.removeValidity({ params: { ...key, I_DELETED: 'X' } }));
        return (await read()).list.slice(seeded.length);
      },
      [{ LOJA: STORE, QUANTIDADE: '8', VALIDADE: '20270131' }],
    ],
  ],

  'goods receipt': [
    [
      'an invoice with pieces, kilos and packs of products that the store has',
      async () => {
        const invoice = first(await consult(short));
        const items = invoice.items;
        const found = await Promise.all(
          items.map((it) =>
            withPermit(app.MaterialClient).getProduct({
              store: STORE,
              description: it.materialShortText,
              unit: it.basicMeasurementUnit,
            }),
          ),
        );
        const products = found.map(({ data }) => data);
        return products.map((it, i) => [
          Number(items[i]?.sku[0]) === it?.sku && items[i]?.refs.includes(String(it.ean)),
          it?.saleUnit,
          it?.packingQuantity,
        ]);
      },
      [
        [true, 'UN', '1'],
        [true, 'UN', '1'],
        [true, 'UN', '1'],
        [true, 'KG', '1'],
        [true, 'FD', '12'],
        [true, 'FD', text],
      ],
    ],
    [
      'the reason why an invoice can not be counted',
      async () => {
        const invoices = [counted, countedInUnits, faraway, { order: '1', number: '2' }];
        const answers = (await Promise.all(invoices.map(consult))).flat();
        return answers.map(({ message, details }) => [message, details[0]?.invoiceSituation]);
      },
      [
        [[{ type: 'S', number: text, text }], 'Contagem Finalizada'],
        [[{ type: 'E', number: '007', text }], undefined],
        [[{ type: 'E', number: text, text }], undefined],
        [[{ type: 'E', number: text, text }], undefined],
      ],
    ],
    [
      'a finished invoice, which is not finished twice',
      async () => {
        const invoice = first(await consult(short));
        const finish = () =>
          withPermit(app.MerchandiseReceiptClient).handleFinalizeInvoice({
            ...first(invoice.details),
            user: LOGIN,
            NfDetail: [],
          });
        const answers = [await finish(), await finish()];
        return [...answers, (await consult(short))[0]?.details[0]?.invoiceSituation];
      },
      [{ message: 'success', status: 200 }, { message: text, status: 400 }, 'Contagem Finalizada'],
    ],
    [
      'the reasons for a refusal, and the refused invoice as one that nobody may count',
      async () => {
        const reasons = await withPermit(
          app.MerchandiseReceiptClient,
        ).getRefuseInvoiceOptionsList();
        const invoice = first(await consult(short));
        const answer = await withPermit(app.MerchandiseReceiptClient).handleInvoiceRefusal({
          ...first(invoice.details),
          user: LOGIN,
          refusalReasonCode: first(reasons).code,
        });
        return [reasons.at(-1), answer, (await consult(short))[0]?.message];
      },
      [{ code: text, description: '' }, [{ message: { text: 'Dados salvos.' } }], [{ type: 'E' }]],
    ],
    [
      'the unfinished count of an invoice, until it is removed',
      async () => {
        const client = withPermit(app.MerchandiseReceiptClient);
        const seen = [await client.getCache('4599')];
        await getData(client.saveCache('4599', [{ sku: 1 }]));
        await getData(client.updateCache('4599', [{ sku: 1 }, { sku: 2 }]));
        seen.push(await client.getCache('4599'));
        await getData(client.removeCache('4599'));
        const again = await client.removeCache('4599');
        return [...seen, again.status, again.response?.data];
      },
      [[], [{ sku: 1 }, { sku: 2 }], 400, { message: 'Data not found' }],
    ],
    [
      'the right to start a count again',
      () => Promise.all([LOGIN, 'DNASCIMENTO'].map(app.MerchandiseReceiptClient.canResetNF)),
      [true, undefined],
    ],
  ],

  'truck protocols': [
    [
      'an invoice by its key or by its number, and those of the same truck',
      async () => {
        const protocol = withPermit(app.ProtocolGenerationClient);
        const { key, number, series, supplier } = onWaitingTruck;
        const dotted = supplier.replace(/^(..)(...)(...)(....)/, '$1.$2.$3/$4-');
        const same = await protocol.getNfSameProtocol(String(protocolNumbers.waiting));
        return [
          await protocol.getNfByKey(key),
          await protocol.getNfByNumber(number, series, dotted),
          same.map(({ nu_notaFiscal, fl_status }) => [nu_notaFiscal, fl_status]),
          await protocol.getNfByKey('0'),
        ];
      },
      [
        [{ id: protocolNumbers.waiting, cd_loja: STORE, nu_notafiscal: onWaitingTruck.number }],
        [{ id: protocolNumbers.waiting, cd_loja: STORE, nu_notafiscal: onWaitingTruck.number }],
        onSameTruck.map(({ number, validationText }) => [number, validationText]),
        [],
      ],
    ],
    [
      'a new protocol whose goods are then taken in',
      async () => {
        const client = app.ProtocolGenerationClient;
        const { key, number, series, supplier } = short;
        const [store] = await withPermit(client).getStoreMurvanelById(STORE);
        const { data: protocol } = (await withPermit(client).createProtocol(
          CPF,
          store.nu_cnpjLoja,
          'Rui Melo',
          'QFA4J21',
          LOGIN,
        )) as { data: number };
        const id = String(protocol);
        const bound = await withPermit(client).addNfToProtocol(id, supplier, number, series, LOGIN);
        const start = [id, '25/12/2026 10:30', '83999990000', '12345678', LOGIN] as const;
        const carrier = ['Rota Norte', '', 'Ana', ''] as const;
        await withPermit(client).updateStartDateReceiving(
          ...start,
          ...carrier,
          'Rui Melo',
          CPF,
          'QFA4J21',
        );
        const started = await withPermit(client).getNfByKey(key);
        const removed = await withPermit(client).removeNfFromProtocol(number, series, supplier, id);
        return [protocol, bound, started, removed, await withPermit(client).getNfByKey(key)];
      },
      [
        number,
        [{ status_saida: '' }],
        [{ status_saida: 'X', nm_motorista: 'Rui Melo' }],
        { status: 200 },
        [{ id: null, status_saida: '' }],
      ],
    ],
  ],

  'files, audits and people': [
    [
      'the address of a kept photo, which is gone once it is deleted',
      async () => {
        const file = { extension: 'png', file: 'data:image/png;base64,aGk=', filepath: 'taskLP/' };
        const { name } = await getData(
          withPermit(app.StorageClient).upload({ ...file, filename: '7_1' }),
        );
        const address = await getData(withPermit(app.StorageClient).getFileURL(name));
        const [same] = await getData(withPermit(app.StorageClient).getAllFileURL([name]));
        const photo = await (await fetch(address)).text();
        await getData(withPermit(app.StorageClient).delete(name));
        return [
          photo,
          same === address,
          await getStatus(withPermit(app.StorageClient).delete(name)),
        ];
      },
      ['hi', true, 404],
    ],
    [
      'the address of a kept photo to the older client, too, which the checklists use',
      async () => {
        const file = {
          extension: 'png',
          file: 'data:image/png;base64,aGk=',
          filepath: 'checklist/',
        };
        const { name = '' } =
          (await withPermit(OlderStorageClient).upload({ ...file, filename: '1' })) ?? {};
        const address = (await withPermit(OlderStorageClient).getFileURL(name)) ?? '';
        const photo = await (await fetch(address)).text();
        const list = await withPermit(OlderStorageClient).getAllFileURL([name]);
        return [photo, list[0] === address, await withPermit(OlderStorageClient).delete(name)];
      },
      ['hi', true, {}],
    ],
    [
      'an audited item with the task that it led to',
      async () => {
        const client = withPermit(app.AuditPriceClient);
        const price = { PRICE_DIVERGENCE: true, OLD: '5.99', CURRENT: '6.49' };
        const item = { STORE, MATNR: longSku, EAN11: ean, USER: LOGIN, ...price };
        const { _id } = await getData(client.create(item));
        await getData(client.update(_id, { TASK_EE: true, UPDATE_AT: '2026-12-01T12:00:00.000Z' }));
        return [
          (await getData(client.find(LOGIN)))[0],
          await getData(client.findById(_id)),
          (await getData(client.findEanAuditedItemsOfDay(LOGIN, ean)))[0],
        ];
      },
      Array(3).fill({
        product: { STORE, EAN11: ean, MATNR: longSku },
        prices: { CURRENT: '6.49' },
        options: { TASK_EE: true },
        infos: { CREATE_AT: text },
      }),
    ],
    [
      'a new voucher, found by the name of its issuer',
      async () => {
        const types = await withPermit(app.EXClient).getTypeVoucher(3);
        const coins = [{ order: 1, valueInCents: 5, units: 20, calculatedValue: 1 }] as never;
        const owner = { ownerId: LOGIN, ownerName: 'Marina Araújo', store: STORE };
        const value = { voucherType: first(types).id, totalVoucherValue: '1.00' };
        const isCreated = await withPermit(app.EXClient).createVoucher({
          cpf: CPF,
          coins,
          ...owner,
          ...value,
        });
        const found = await withPermit(app.EXClient).getVouchers(undefined, 'marina', true, STORE);
        return [types.map(({ type }) => type), isCreated, found];
      },
      [
        expect.arrayContaining(['Impresso', expect.stringMatching(/vuvedavo/i)]),
        true,
        [{ cpf: CPF, status: 0, value: '1.00', coins: [{ units: 20 }], created_at: text }],
      ],
    ],
    [
      'the vouchers of one day alone',
      async () => {
        const day = new Date(Date.now() - 3 * 86_400_000);
        const vouchers = (await withPermit(app.EXClient).getVouchers([day])) ?? [];
        const days = new Set(vouchers.map(({ created_at }) => created_at.slice(0, 10)));
        return [...days].join() === day.toISOString().slice(0, 10);
      },
      true,
    ],
    [
      'a yes for a valid CPF only, before a customer gets a voucher',
      () =>
        Promise.all([CPF, '52998224724'].map((cpf) => withPermit(app.EXClient).validCpf(cpf, 1))),
      [true, false],
    ],
    [
      'the phone of a person, and a success for a push to it',
      async () => {
        await withPermit(app.FirebaseClient).setUserDevice();
        const push = {
          managerStoreId: STORE,
          title: 'Abertura',
          message: 'Feita',
          sendByAd: LOGIN,
        };
        return [
          await withPermit(app.FirebaseClient).getTokenByUser(LOGIN),
          await withPermit(app.FirebaseClient).sendNotification(push),
        ];
      },
      [[{ user_ad: LOGIN, store_id: STORE, device_token: 'phone-1' }], { success: true }],
    ],
    [
      'the competitors of a city, with a new one',
      async () => {
        const place = { city: 'JOÃO PESSOA', district: 'TAMBAÚ', uf: 'PB' };
        const _id = await getData(
          withPermit(app.ManageDBClient).createCompetitor({
            description: 'MERCADO NOVO',
            ...place,
          }),
        );
        const all = await getData(
          withPermit(app.ManageDBClient).getCompetitorByLocation('pb', 'João Pessoa'),
        );
        return [all.length > 1, all.find((it) => it._id === _id)];
      },
      [true, { description: 'MERCADO NOVO', district: 'TAMBAÚ' }],
    ],
    [
      'the number of products that reached the online shops',
      () => getData(withPermit(app.MonitoringClient).getStatusSkuVtexJanis()),
      { data: { received: number, sended: number }, status: true, updated_at: text },
    ],
    [
      "a person's requests, and one by its number",
      async () => {
        const all = await withPermit(app.VeqClient).getByUserAd(LOGIN.toLowerCase());
        const { numTicket } = first(all).ConsultaVEQ;
        return [all.length > 1, (await withPermit(app.VeqClient).getByTicket(numTicket)).length];
      },
      [true, 1],
    ],
    [
      'the discounts of an employee',
      () => withPermit(app.UserDiscountClient).getByCpf(CPF),
      { discounts: some({ Bandeira: 'QY', SaldoLim: number }), sales: some({ Loja: 31 }) },
    ],
  ],
};

describe.each(Object.entries(SERVICES))('%s', (_, rows) => {
  test.each(rows)('gives %s', async (_, ask, expected) => {
    const result = await ask();
    if (result && typeof result === 'object') expect(result).toMatchObject(expected as object);
    else expect(result).toEqual(expected);
  });
});
