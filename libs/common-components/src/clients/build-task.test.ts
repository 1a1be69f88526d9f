import { clock } from '@mobile/platform';
import { afterAll, beforeAll, expect, test } from 'vitest';
import {
  buildTask,
  type CreatableKind,
  type ITaskCustomData,
  type TaskProduct,
} from './build-task';

beforeAll(() => clock.set(new Date('2024-05-02T13:15:30.123Z')));
afterAll(() => clock.set());

const store = {
  id: 'B031',
  Nome: 'Loja Centro',
  flag_id: 3,
  flag_flag: 'Dorsavine',
  region_id: 12,
  region_description: 'Litoral',
};
const creator = { login: 'ANA', name: 'Ana Lima', title: 'gerente de seção' };

/** As the service receives it. */
function sent<Kind extends CreatableKind>(
  type: Kind,
  product: TaskProduct,
  customData = {} as ITaskCustomData[Kind],
  by = creator,
) {
  return JSON.parse(JSON.stringify(buildTask(type, { product, customData, store, creator: by })));
}

const deviceMidnight = (year: number, month: number, day: number) =>
  new Date(year, month - 1, day).toISOString();

test('every task tells its store, its creator and its product', () => {
  const product: TaskProduct = {
    sku: 123,
    ean: 789,
    longName: 'Arroz',
    basicUnit: 'UN',
    brandName: 'Bom',
    sectorValue: 'Mercearia',
    sectionValue: 'Grãos',
    curve: 'A',
    stockInventory: '12,5',
    priceCurrent: ' 9.50',
    imageUrl: 'arroz.png',
  };
  expect(sent('rg', product, { origin: 'CM' })).toMatchObject({
    type: 'rg',
    category: 'task',
    country: 'br',
    state: 'PENDING',
    created_at: '2024-05-02T10:15:30.123Z',
    store: 'B031',
    origin: 'CM',
    flag_id: 3,
    flag_name: 'Dorsavine',
    region_id: 12,
    region_name: 'Litoral',
    user_name: 'Ana Lima',
    user: 'ANA',
    user_role: 'GERENTE DE SEÇÃO',
    generate_by: 'app',
    sku: '123',
    ean: '789',
    product_name: 'Arroz',
    unit: 'UN',
    brand: 'Bom',
    sector: 'Mercearia',
    section: 'Grãos',
    curve: 'A',
    stock: 12,
    current_price: 9.5,
    product_img: 'arroz.png',
  });
});

test('unknown values are left out, and values that are no numbers become null', () => {
  const task = sent('ae', { priceCurrent: 'abc' }, {}, { ...creator, title: '' });
  expect(task).toMatchObject({ stock: null, current_price: null, user_role: 'SEM CARGO' });
  for (const name of ['sku', 'ean', 'origin', 'brand']) expect(task).not.toHaveProperty(name);
});

interface Row {
  what: string;
  kind: CreatableKind;
  product: TaskProduct;
  customData?: object;
  /** What the task has beside the fields of every task. */
  fields: object;
}

const ROWS: Row[] = [
  {
    what: 'a stock adjustment begins with the checker',
    kind: 'ae',
    product: { storage: '0001', weightVariable: true },
    customData: { isManager: false },
    fields: { stock_origin: '0001', internal_status: 'TO_CHECKER', weight_variable: true },
  },
  {
    what: 'a restocking task tells that the product is on offer and out of stock',
    kind: 'rg',
    product: { stockInventory: '0', promotionEndDate: '20240601', invoiceAmount: '40.000' },
    fields: {
      flag_promo: true,
      flag_no_stock: true,
      flag_date_critical: false,
      last_product_replacement_amount: 40,
    },
  },
  {
    what: 'a restocking task tells when the product last came in',
    kind: 'rg',
    product: {
      promotionEndDate: '00000000',
      invoiceEntryDate: '20240501',
      invoiceEntryTime: '101500',
    },
    fields: {
      flag_promo: false,
      flag_no_stock: false,
      last_product_replacement_date: '2024-05-01T13:15:00.000Z',
      last_product_replacement_amount: 0,
    },
  },
  {
    what: 'a restocking task leaves the last entry empty when there was none',
    kind: 'rg',
    product: { stockInventory: '', invoiceEntryDate: '00000000', invoiceEntryTime: '000000' },
    fields: { flag_no_stock: false, last_product_replacement_date: null },
  },
  {
    what: 'a label task tells how far the price lies below that of the tills',
    kind: 'ee',
    product: { priceDizezuvu: '10.00', priceCurrent: '9.50' },
    fields: { old_price: 10, new_price: 9.5, divergence: true, divergence_price: -0.5 },
  },
  {
    what: 'a label task takes the new price that its caller gives',
    kind: 'ee',
    product: { priceCurrent: '9.50', priceDizezuvu: '9.5' },
    customData: { priceNew: '8.90' },
    fields: { old_price: 9.5, new_price: 8.9, divergence: false, divergence_price: 0 },
  },
  {
    what: 'a label task tells the difference of two prices in whole cents',
    kind: 'ee',
    product: { priceDizezuvu: '7.89', priceCurrent: '9.99' },
    fields: { old_price: 7.89, new_price: 9.99, divergence: true, divergence_price: 2.1 },
  },
  {
    what: 'a label task without any price has prices of 0',
    kind: 'ee',
    product: {},
    fields: { old_price: 0, new_price: 0, divergence: false },
  },
  {
    what: 'the data for a minimum-stock task replaces that of the product',
    kind: 'aem',
    product: { curve: 'A' },
    customData: { curve: 'B', origin: 'AEM', minimum_stock_proposed: '7' },
    fields: { curve: 'B', origin: 'AEM', minimum_stock_proposed: '7' },
  },
  {
    what: 'a validity alert takes its days from the product',
    kind: 'av',
    product: { brigadeValidity: '20240610', brigadeDate: '20240503', brigadeCreateQty: '4' },
    fields: {
      date_validity: deviceMidnight(2024, 6, 10),
      validity_quantity: 4,
      date_brigade: deviceMidnight(2024, 5, 3),
    },
  },
  {
    what: 'a validity alert prefers the expiry date that its caller gives',
    kind: 'av',
    product: { brigadeValidity: '20240610', brigadeDate: 'hoje' },
    customData: { validityDate: '2024-06-10T12:00:00' },
    fields: { date_validity: '2024-06-10T12:00:00', validity_quantity: 0, date_brigade: null },
  },
  {
    what: 'a competitor’s price goes out with the margins of the product',
    kind: 'apc',
    product: { marginCurrent: '21.5', stockDaysCurrent: '7' },
    customData: {
      pricePDV: 9.9,
      competitorId: 'c1',
      competitorDescription: 'Vizinho',
      priceCompetitor: 8.5,
      picture: 'a.jpeg',
      comments: '',
      isPromo: false,
      userAd: 'OUTRO',
    },
    fields: {
      price_pdv: 9.9,
      margin_current: 21.5,
      margin_regular: 0,
      stock_days_current: '7',
      competitor_id: 'c1',
      competitor_description: 'Vizinho',
      price_competitor: 8.5,
      picture: 'a.jpeg',
      comments: '',
      is_promotion: false,
      user: 'ANA',
    },
  },
  {
    what: 'a price change has the wishes of the store in its `request`',
    kind: 'sap',
    product: { storeCode: 'B999', pricePmz: '7.1' },
    customData: {
      task_asv_id: 'a1',
      pricePDV: 9.9,
      comments: 'caro',
      motive_type: 'bad_quality',
      proposed_margin: 'NaN',
      proposed_price: 5,
      price_type: [],
      price_place: [],
      price_validity: 24,
      bad_quality: 3,
      userAd: 'MARAUJO',
    },
    fields: {
      task_asv_id: 'a1',
      price_pdv: 9.9,
      margin_current: 0,
      margin_regular: 0,
      price_pmz: 7.1,
      comments: 'caro',
      picture: '',
      request: {
        motive_type: 'bad_quality',
        proposed_margin: null,
        proposed_price: 5,
        price_type: [],
        price_place: [],
        price_validity: 24,
        stores: 'B031',
        bad_quality: 3,
      },
    },
  },
];

test.each(ROWS)('$what', ({ kind, product, customData = {}, fields }) => {
  const task = sent(kind, product, customData);
  expect(task).toMatchObject(fields);
  // These members of the data are not for the service, or have another name there.
  for (const name of ['isManager', 'userAd', 'pricePDV'])
    expect(JSON.stringify(task)).not.toContain(name);
});

test('a validity alert without any date has none', () => {
  const task = sent('av', { brigadeValidity: '00000000' });
  expect(task).not.toHaveProperty('date_validity');
  expect(task).not.toHaveProperty('date_brigade');
});

test('a stock adjustment starts its history, in the time of the device', () => {
  const [first, ...others] = sent('ae', {}).history;
  expect(others).toEqual([]);
  expect(first).toMatchObject({
    date_action: expect.stringMatching(/^2024-05-0\dT\d\d:\d\d:30[+-]\d\d:\d\d$/),
    userad_action: 'ANA',
    username_action: 'Ana Lima',
    type_user_action: 'MANAGER',
    type_action: 'STARTED',
  });
  expect(new Date(first.date_action).toISOString()).toBe('2024-05-02T13:15:30.000Z');
});
