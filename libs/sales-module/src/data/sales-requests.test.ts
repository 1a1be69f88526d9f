import { expect, test } from 'vitest';
import { contextKeys } from '../contexts/screen-contexts';
import { FilterParam } from '../figures/measures';
import type { SalesEnv } from '../settings';
import { createInitialFilters } from '../state/filters';
import { buildBody, type RequestName, type SalesArguments } from './sales-requests';

const envs = {} as SalesEnv;
const filters = createInitialFilters(contextKeys);
const given: SalesArguments = { envs, filters, filterType: 'daps', isMonth: false };
/** Arguments with other filters: `all` for the common ones, `entries` for those of single contexts. */
const filtered = (all: object, entries: object = {}): SalesArguments => ({
  ...given,
  filters: { ...filters, ...entries, all: { ...filters.all, ...all } },
});
/** The body of a request as it is sent: members without a value are left out. */
const sent = (name: RequestName, more: Partial<SalesArguments>) =>
  JSON.parse(JSON.stringify(buildBody(name, { ...given, ...more })));

const COMMON = { filterType: 'daps', isMonth: false, hasSameStore: false };

test.each<[RequestName, Partial<SalesArguments>, object]>([
  ['fetchSalesAllFlags', {}, COMMON],
  ['fetchSalesByFlag', { flagsId: [3, 4] }, { ...COMMON, flagId: [3, 4] }],
  ['fetchRegionalSalesByRegionals', { regionalsId: [] }, { ...COMMON, regionId: null }],
  ['fetchStoreSalesByStores', { storesId: ['B031', 'O117'] }, { ...COMMON, storeId: [31, 1117] }],
  ['fetchSectorSalesByStore', { storeId: '' }, { ...COMMON, storeId: 0 }],
  ['fetchSectionsByFlag', { flagId: 3, sectorId: 68 }, { ...COMMON, flagId: 3, sectorsIds: [68] }],
  // The service counts all stores here, so the choice of stores (`hasSameStore`) isn't sent.
  [
    'fetchStoreSalesBySector',
    { flagId: 3, sectorId: 68 },
    { filterType: 'daps', isMonth: false, flagId: 3, sectorId: [68] },
  ],
])('the body of %s', (name, more, body) => {
  expect(sent(name, more)).toEqual(body);
});

test('states, store set and sale type restrict the figures', () => {
  const chosen = filtered(
    { ufs: ['BA', 'SE'], salesType: 4 },
    { flags: { storeBy: 2, seeBy: 2, orderBy: 1 } },
  );
  expect(sent('fetchSalesAllFlags', chosen)).toEqual({
    ...COMMON,
    uf: ['BA', 'SE'],
    hasSameStore: true,
    invoice: 'telesales',
  });
});

test('products are found by a query that matches what was typed', () => {
  const ids = { storeId: 31, sectorId: 68, sectionId: 2, countPagination: 200 };
  expect(sent('fetchProductsByStoreAndSector', { ...ids, search: 'ab.c' })).toEqual({
    filterType: 'daps',
    filter: {
      'sale_metadata._materialName': { $regex: 'ab\\.c', $options: 'i' },
      'sale_metadata._storeCode': 31,
      'sale_metadata._sectorId': 68,
      'sale_metadata._sectionId': 2,
    },
    paginate: { skip: 0, limit: 200 },
    sort: { net: -1 },
  });
  const sortIn = (orderBy: number) =>
    sent('fetchProductsByStoreAndSector', {
      ...filtered({}, { products: { storeBy: 1, seeBy: FilterParam.Clientes, orderBy } }),
      ...ids,
    }).sort;
  const [smallestFirst, fromAToZ] = [2, 3];
  expect(sortIn(smallestFirst)).toEqual({ clients: 1 });
  expect(sortIn(fromAToZ)).toEqual({ 'sale_metadata._materialName': 1 });
});
