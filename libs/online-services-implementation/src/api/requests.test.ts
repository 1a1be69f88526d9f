import { sendByFetch } from '@mobile/platform';
import { contextKeys, createInitialFilters } from '@mobile/sales-module';
import { beforeEach, expect, test, vi } from 'vitest';
import * as Api from '../barrel/api';
import type { ServicesEnv } from '../env';

vi.mock('@mobile/platform', async (original) => ({
  ...(await original<typeof import('@mobile/platform')>()),
  sendByFetch: vi.fn(),
}));

const envs = {
  apiOnlineSales: '',
  apiOnlineServices: 'https://services',
  version: '1',
  getToken: () => 'T',
} as ServicesEnv;
const filters = createInitialFilters(contextKeys);
// "Varejo": the service calls it "pdv".
filters.all.salesType = 2;
const given = { envs, filters, filterType: 'daps', isMonth: false } as const;
/** What the body of most requests has. */
const COMMON = { filterType: 'daps', isMonth: false, hasSameStore: false, invoice: 'pdv' };
const ROWS = [{ info: { _id: 3 } }];

beforeEach(() => {
  vi.mocked(sendByFetch)
    .mockReset()
    .mockResolvedValue({ status: 200, data: ROWS } as never);
});

/** The last request as it was sent: members without a value are left out. */
function sent() {
  const [request] = vi.mocked(sendByFetch).mock.lastCall ?? [];
  return { url: request?.url, body: JSON.parse(JSON.stringify(request?.body ?? null)) };
}

// Some requests only tell whether the service answers: their `data` stays empty.
test.each([
  [
    'a banner (its rows are dropped)',
    {
      send: () => Api.fetchSalesByFlag({ ...given, flagsId: [3] }),
      url: '/v1/br/daily/flag',
      body: { ...COMMON, flagId: [3] },
      data: [],
    },
  ],
  [
    'the sectors of a store',
    {
      send: () => Api.fetchSectorSalesByStore({ ...given, storeId: 'B031' }),
      url: '/v1/br/daily/sectorStore',
      body: { ...COMMON, storeId: 31 },
      data: ROWS,
    },
  ],
  [
    'the products of a banner',
    {
      send: () =>
        Api.fetchProductsByFlagAndSector({
          ...given,
          flagId: 3,
          sectorId: 68,
          countPagination: 150,
        }),
      url: '/v1/br/daily/materialFlag',
      body: {
        filterType: 'daps',
        filter: {
          'sale_metadata._flagId': 3,
          'sale_metadata._sectorId': 68,
          'invoice_metadata._type': 'pdv',
        },
        paginate: { skip: 0, limit: 150 },
      },
      data: [],
    },
  ],
  [
    'a store, without a period',
    {
      send: () => Api.fetchStoreSalesByFlag({ envs, storesId: ['0045', '7'] }),
      url: 'https://services/daily/store',
      // Only the first store counts.
      body: { filter: { 'sale_metadata._storeCode': 45 } },
      data: [],
    },
  ],
  [
    "a list's products",
    {
      send: () =>
        Api.fetchCustomDetailList({
          envs,
          hash: 'h1',
          queryParam: 'storeId',
          queryValue: 31,
          filterType: 'dap',
          countPagination: 150,
        }),
      url: '/v1/br/user-list/listDetail',
      body: { hash: 'h1', storeId: 31, filterType: 'dap', paginate: { skip: 0, limit: 150 } },
      data: [],
    },
  ],
])(
  'the request for %s goes to its address, and tells a failure by `success`',
  async (_, { send, url, body, data }) => {
    expect(await send()).toEqual({ success: true, data });
    expect(sent()).toEqual({ url, body });
    vi.mocked(sendByFetch).mockRejectedValue(new Error('offline'));
    expect(await send()).toEqual({ success: false, data: [] });
  },
);

test('a web server’s index page is no list of sectors', async () => {
  vi.mocked(sendByFetch).mockResolvedValue({ status: 200, data: '<!doctype html>' } as never);
  expect(await Api.fetchSectorsByFlag({ ...given, flagId: 3 })).toEqual({
    success: false,
    data: [],
  });
});
