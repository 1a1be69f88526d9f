import {
  type CommonFilters,
  contextKeys,
  createInitialFilters,
  type DataKey,
  type DataSetIds,
  filtersContextOf,
  neededDataKeys,
  parseAddress,
  parseIds,
  parsePath,
  type QueryInput,
  resolveScreen,
} from '@mobile/sales-module';
import { expect, test } from 'vitest';
import { cacheKey, dataSetRequests, dataSets } from './data-sets';
import { findDataSet } from './find-data-set';

const ENTRIES = {
  general: { flags: [], regionals: [], stores: [] },
  director: { flags: [3, 4], regionals: [], stores: [] },
  regional: { flags: [], regionals: [12, 13], stores: [] },
  manager: { flags: [], regionals: [], stores: ['B031', 'O117'] },
  comercial: { flags: [], regionals: [], stores: [] },
};
type Scope = keyof typeof ENTRIES;

function at(perm: Scope, page: string, chosen: Partial<CommonFilters> = {}): QueryInput {
  const filters = createInitialFilters(contextKeys);
  const path = `/online-sales/${page}`;
  const address = parseAddress(path);
  const { ctx } = address;
  const screen = ctx && resolveScreen({ ...address, ctx }, { ...filters.all, ...chosen }, perm);
  return {
    path,
    url: parsePath(path),
    ids: parseIds(path),
    address,
    screen,
    userAccess: { perm, userAd: 'X', store: 'B031', flagIdDefaultStore: '3', ...ENTRIES[perm] },
    filters: { ...filters, all: { ...filters.all, ...screen?.applicableFilters } },
    filterType: 'daps',
    comparation: { date: false, day: true, month: false },
    hashList: 'abc',
    searchInput: '',
    countPagination: 150,
  };
}

const BY_DEFAULT_STORE = { flagId: 3 };
const OWN_STORES = { storesId: ['B031', 'O117'] };
const COMMERCIAL = { commercialMode: true };
const BY_SECTOR = { ...COMMERCIAL, resultContextBySector: true };

// `ids` go out in the request. They follow from the user's scope, the page's address and the chosen filters.
test.each<{ scope: Scope; path: string; chosen: Partial<CommonFilters>; ids: DataSetIds }>([
  { scope: 'general', path: 'list/flags', chosen: {}, ids: {} },
  { scope: 'general', path: 'list/regionals/flag/flagId=7', chosen: {}, ids: { flagId: 7 } },
  {
    scope: 'general',
    path: 'list/stores/regional/regionalId=12&flagId=7',
    chosen: {},
    ids: { regionalId: 12 },
  },
  { scope: 'director', path: 'list/flags', chosen: {}, ids: { flagsId: [3, 4] } },
  { scope: 'regional', path: 'list/regionals', chosen: {}, ids: { regionalsId: [12, 13] } },
  {
    scope: 'regional',
    path: 'list/stores/regional/regionalId=13',
    chosen: {},
    ids: { regionalId: 13 },
  },
  { scope: 'manager', path: 'list/stores', chosen: {}, ids: OWN_STORES },
  { scope: 'comercial', path: 'list/stores', chosen: {}, ids: BY_DEFAULT_STORE },
  {
    scope: 'general',
    path: 'list/sectorsByFlag/flag/flagId=7',
    chosen: COMMERCIAL,
    ids: { flagId: 7 },
  },
  {
    scope: 'general',
    path: 'dashboard/sectorsByFlag/sectorId=68&flagId=7',
    chosen: COMMERCIAL,
    ids: { flagId: 7 },
  },
  {
    scope: 'general',
    path: 'list/sectionsByFlag/sector/sectorId=68&flagId=7',
    chosen: COMMERCIAL,
    ids: { flagId: 7, sectorId: 68 },
  },
  {
    scope: 'general',
    path: 'products/sectionsByFlag/sectionId=9&sectorId=68&flagId=7',
    chosen: COMMERCIAL,
    ids: { flagId: 7, sectorId: 68, sectionId: 9 },
  },
  {
    scope: 'regional',
    path: 'products/sectionsByRegional/sectionId=9&sectorId=68&regionalId=13',
    chosen: COMMERCIAL,
    ids: { regionId: 13, sectorId: 68, sectionId: 9 },
  },
  {
    scope: 'general',
    path: 'list/sectorsByFlag/flag/sectorId=68&flagId=7',
    chosen: BY_SECTOR,
    ids: { sectorId: 68 },
  },
  {
    scope: 'general',
    path: 'list/sectorsByStore/store/sectorId=68&storeId=31',
    chosen: BY_SECTOR,
    ids: { flagId: 3, sectorId: 68 },
  },
  {
    scope: 'general',
    path: 'list/sectors/store/sectorId=68&storeId=1117&regionalId=402&flagId=4',
    chosen: { resultStoresBySector: true },
    ids: { flagId: 4, sectorId: 68 },
  },
  {
    scope: 'general',
    path: 'products/customList/regionalId=12',
    chosen: { visionType: 2 },
    ids: { hash: 'abc', queryParam: 'regionId', queryValue: 12 },
  },
])('the data set for $scope on $path with $chosen', ({ scope, path, chosen, ids }) => {
  const input = at(scope, path, chosen);
  const [name, found] = (input.screen && findDataSet(input, input.screen.dataKey)) ?? [];
  expect(found).toEqual(ids);
  // The request goes by the same choice of stores, measure and order as the screen.
  if (name && name !== 'customProductListDetail') {
    expect(filtersContextOf(dataSetRequests[name].request, input.filters)).toBe(
      input.screen?.filtersContext,
    );
  }
});

const scopes = Object.keys(ENTRIES) as Scope[];
test.each(scopes)('%s can choose among stores on every level', (scope) => {
  const inSector = 'sectorId=68&storeId=31&regionalId=12&flagId=3';
  const own = { manager: OWN_STORES, regional: { regionalId: 12 } }[scope as string];
  for (const path of [
    'list/stores',
    'dashboard/stores/storeId=31&regionalId=12&flagId=3',
    'list/sectors/store/storeId=31&regionalId=12&flagId=3',
    `list/sectionsByStore/sector/${inSector}`,
    `dashboard/sectionsByStore/sectionId=6801&${inSector}`,
    `products/sectionsByStore/sectionId=6801&${inSector}`,
  ]) {
    const input = at(scope, path);
    expect(input.screen && neededDataKeys(input.screen)).toContain('storesByModal');
    expect(findDataSet(input, 'storesByModal')?.[1]).toEqual(own ?? BY_DEFAULT_STORE);
  }
});

test('a director whose own store is in another banner sees no regions and stores of that banner', () => {
  const input = at('director', 'list/sectorsByRegional', COMMERCIAL);
  const userAccess = { ...input.userAccess, flags: [4] };
  for (const context of ['regionals', 'stores', 'storesByModal'] as const)
    expect(findDataSet({ ...input, userAccess }, context)?.[1]).toEqual({ flagId: 4 });
});

test('nothing is loaded when an id is missing: whose figures to show is never guessed', () => {
  const serves = (page: string, context: DataKey, chosen: object = {}) =>
    findDataSet(at('general', page, chosen), context);
  expect(serves('list/sectionsByFlag/sector/sectorId=68', 'sectionsByFlag')).toBeUndefined();
  expect(serves('products/customList/storeId=31', 'customList', { visionType: 2 })).toBeUndefined();
  expect(findDataSet({ ...at('general', 'list/flags'), userAccess: {} }, 'flags')).toBeUndefined();
});

test('the figures of two stores, sectors or sections never share a cache key', () => {
  const pages = [
    'storeId=34&sectorId=68&sectionId=1',
    'storeId=31&sectorId=5&sectionId=1',
    'storeId=31&sectorId=68&sectionId=1',
    'storeId=31&sectorId=68&sectionId=2',
  ].map((ids) => at('manager', `products/sectionsByStore/${ids}`));
  const countKeys = (context: DataKey) =>
    new Set(
      pages.map((input) =>
        cacheKey(...(findDataSet(input, context) as ['flagSalesByFlag', DataSetIds])),
      ),
    ).size;
  expect(countKeys('products')).toBe(4);
  // The last two pages only differ in their section, and have the same list of sections above the products.
  expect(countKeys('sectionsByStore')).toBe(3);

  const shared = dataSets.names.map((name) => cacheKey(name, {}));
  expect(new Set(shared).size).toBe(dataSets.names.length);
});
