import {
  type CommonFilters,
  type ContextKey,
  contextKeys,
  type DataKey,
  idsOf,
  readPath,
  type SalesFacts,
  type ScopeIds,
  startFilters,
} from '@mobile/sales-module';
import { describe, expect, test } from 'vitest';
import { controllerPlan, pickController } from './controller-plan';
import { cacheKey, dataSets } from './data-sets';

interface Situation extends Partial<Omit<SalesFacts, 'filters'>> {
  all?: Partial<CommonFilters>;
  last?: Partial<Record<ContextKey, number>>;
}

const ENTRIES = {
  general: { flags: [], regionals: [], stores: [] },
  director: { flags: [3, 4], regionals: [], stores: [] },
  regional: { flags: [], regionals: [12, 13], stores: [] },
  manager: { flags: [], regionals: [], stores: ['B031', 'O117'] },
  comercial: { flags: [], regionals: [], stores: [] },
};
type Scope = keyof typeof ENTRIES;

function at(perm: Scope, path: string, { all, last = {}, ...more }: Situation = {}): SalesFacts {
  const filters = startFilters(contextKeys);
  const full = `/online-sales/${path}`;
  return {
    entry: { perm, userAd: 'X', store: 'B031', flagIdDefaultStore: '3', ...ENTRIES[perm] },
    filters: { ...filters, all: { ...filters.all, ...all } },
    filterType: 'daps',
    comparation: { date: false, day: true, month: false },
    flagId: 0,
    sectorId: 0,
    hashList: '',
    searchInput: '',
    countPagination: 150,
    isStoreChoiceOpen: false,
    path: full,
    url: readPath(full),
    ids: idsOf(full),
    histContext: Object.entries(last).map(([ctx, id]) => ({ ctx, id })),
    ...more,
  };
}

/** The ids with which a screen of this context is served; nothing when it would stay empty. */
const served = (facts: SalesFacts, context: DataKey): ScopeIds | undefined => {
  const name = pickController(facts, context);
  return name && controllerPlan(facts)[name];
};

const BY_DEFAULT_STORE = { flagId: 3 };
const OWN_STORES = { storesId: ['B031', 'O117'] };

describe('on the way down, every scope sees its own', () => {
  test.each<[Scope, string, DataKey, ScopeIds]>([
    ['general', 'list/flags', 'flags', {}],
    ['general', 'dashboard/flags/flagId=7', 'flags', {}],
    ['general', 'list/regionals/flag/flagId=7', 'regionals', { flagId: 7 }],
    ['general', 'list/regionals/flag/flagId=7', 'flags', {}],
    ['director', 'list/flags', 'flags', { flagsId: [3, 4] }],
    ['director', 'list/regionals/flag/flagId=3', 'regionals', { flagId: 3 }],
    ['regional', 'list/regionals', 'regionals', { regionalsId: [12, 13] }],
    ['regional', 'list/stores/regional/regionalId=13', 'regionals', { regionalsId: [12, 13] }],
    ['regional', 'list/stores/regional/regionalId=13', 'stores', { regionalId: 13 }],
    ['manager', 'list/stores', 'stores', OWN_STORES],
    ['comercial', 'list/stores', 'stores', BY_DEFAULT_STORE],
    ['general', 'list/stores/regional/regionalId=12&flagId=7', 'stores', { regionalId: 12 }],
    ['manager', 'list/sectors/store/storeId=31', 'stores', OWN_STORES],
    ['manager', 'list/sectors/store/storeId=31', 'sectors', { storeId: '31' }],
    ['comercial', 'list/sectors/store/storeId=31', 'stores', BY_DEFAULT_STORE],
  ])('%s on %s: %s', (scope, path, context, ids) => {
    expect(served(at(scope, path), context)).toEqual(ids);
  });

  const below = 'storeId=31&regionalId=12&flagId=3';
  const inSector = `sectorId=68&${below}`;
  const scopes = Object.keys(ENTRIES) as Scope[];
  const histories = [{}, { flags: 1, regionals: 13, stores: 34, sectors: 5 }];
  test.each(scopes.flatMap((scope) => histories.map((last) => [scope, last] as const)))(
    '%s, from a store to its products after %j',
    (scope, last) => {
      const ofStore = (path: string, context: DataKey) =>
        served(at(scope, path, { last }), context);
      const sectorsPath = `list/sectors/store/${below}`;
      expect(ofStore(sectorsPath, 'sectors')).toEqual({ storeId: '31' });
      expect(ofStore(`dashboard/sectors/${inSector}`, 'sectors')).toEqual({ storeId: '31' });
      for (const path of [
        `list/sectionsByStore/sector/${inSector}`,
        `dashboard/sectionsByStore/sectionId=6801&${inSector}`,
        `participation/sectionsByStore/sectionId=6801&${inSector}`,
        `products/sectionsByStore/sectionId=6801&${inSector}`,
      ]) {
        expect(ofStore(path, 'sectionsByStore')).toEqual({ storeId: 31, sectorId: 68 });
      }
      const products = `products/sectionsByStore/sectionId=6801&${inSector}`;
      expect(ofStore(products, 'products')).toEqual({ storeId: 31, sectorId: 68, sectionId: 6801 });
      // Without the store's row its products open without price and stock.
      expect(ofStore(products, 'stores')).toEqual(
        { manager: OWN_STORES, comercial: BY_DEFAULT_STORE }[scope as string] ?? { regionalId: 12 },
      );
    },
  );
});

test('the store choice has stores on the first list of every scope', () => {
  const open = { isStoreChoiceOpen: true };
  const choice = (scope: Scope, path: string) => served(at(scope, path, open), 'storesByModal');
  expect(choice('general', 'list/flags')).toEqual(BY_DEFAULT_STORE);
  expect(choice('director', 'list/flags')).toEqual(BY_DEFAULT_STORE);
  expect(choice('regional', 'list/regionals')).toEqual({ regionalId: 12 });
  expect(choice('manager', 'list/stores')).toEqual(OWN_STORES);
  expect(choice('comercial', 'list/stores')).toEqual(BY_DEFAULT_STORE);
});

describe('in the commercial view', () => {
  const commercial = { commercialMode: true };
  const bySector = { ...commercial, resultContextBySector: true };

  test.each<[string, DataKey, Partial<CommonFilters>, ScopeIds]>([
    ['list/sectorsByFlag/flag/flagId=7', 'sectorsByFlag', { visionType: 1 }, { flagId: 7 }],
    [
      'dashboard/sectorsByFlag/sectorId=68&flagId=7',
      'sectorsByFlag',
      { visionType: 1 },
      { flagId: 7 },
    ],
    [
      'list/sectionsByFlag/sector/sectorId=68&flagId=7',
      'sectionsByFlag',
      { visionType: 1 },
      { flagId: 7, sectorId: 68 },
    ],
    [
      'products/sectionsByFlag/sectionId=9&sectorId=68&flagId=7',
      'productsByFlag',
      { visionType: 1 },
      { flagId: 7, sectorId: 68, sectionId: 9 },
    ],
    [
      'list/sectorsByRegional/regional/regionalId=13',
      'sectorsByRegional',
      { visionType: 2 },
      { regionalId: 13 },
    ],
    [
      'products/sectionsByRegional/sectionId=9&sectorId=68&regionalId=13',
      'productsByRegional',
      { visionType: 2 },
      { regionId: 13, sectorId: 68, sectionId: 9 },
    ],
    [
      'list/sectorsByStore/store/storeId=31',
      'sectorsByStore',
      { visionType: 3 },
      { storeId: '31' },
    ],
    [
      'products/sectionsByStore/sectionId=9&sectorId=68&storeId=31',
      'productsByStore',
      { visionType: 3 },
      { storeId: 31, sectorId: 68, sectionId: 9 },
    ],
    // Chosen on a deep list, it finds what its first screen needs.
    ['filter/stores', 'flags', { visionType: 1 }, {}],
    ['filter/stores', 'regionals', { visionType: 2 }, { flagId: 3 }],
    ['filter/stores', 'stores', { visionType: 3 }, { flagId: 3 }],
  ])('%s: %s', (path, context, all, ids) => {
    const facts = at('general', path, { all: { ...commercial, ...all }, last: { flags: 1 } });
    expect(served(facts, context)).toEqual(ids);
  });

  test.each<[1 | 2 | 3, string, DataKey, ScopeIds]>([
    [1, 'sectorsByFlag/flag', 'flagsBySector', { sectorId: 68 }],
    [2, 'sectorsByRegional/regional', 'regionalsBySector', { sectorId: 68 }],
    [3, 'sectorsByStore/store', 'storesBySector', { flagId: 3, sectorId: 68 }],
  ])('vision %i shows the sector of the path, not the last one', (visionType, path, key, ids) => {
    const facts = at('general', `list/${path}/sectorId=68`, {
      all: { ...bySector, visionType },
      last: { sectorsByStore: 5, sectors: 6, regionals: 13, stores: 31 },
      sectorId: 7,
    });
    expect(served(facts, key)).toEqual(ids);
    const sectors =
      `sectorsBy${{ 1: 'Flag', 2: 'Regional', 3: 'Store' }[visionType]}` as ContextKey;
    expect(served(facts, sectors)).toEqual(
      { 1: { flagId: 3 }, 2: { regionalId: 13 }, 3: { storeId: '31' } }[visionType],
    );
  });

  test('a user list is shown for a banner, region or store, and its menu has them all', () => {
    const open = (visionType: 1 | 2 | 3, id = '4') =>
      at('general', `products/customList/${id}`, {
        all: { ...commercial, visionType },
        hashList: 'abc',
      });
    const detail = (facts: SalesFacts) => controllerPlan(facts).customProductListDetail;
    expect(detail(open(1))).toEqual({ hash: 'abc', queryParam: 'flagId', queryValue: 4 });
    expect(detail(open(2))).toEqual({ hash: 'abc', queryParam: 'regionId', queryValue: 4 });
    expect(detail(open(3))).toEqual({ hash: 'abc', queryParam: 'storeId', queryValue: 4 });
    expect(detail(open(3, 'storeId=4'))).toBeUndefined();
    expect(served(open(1), 'flags')).toEqual({});
    expect(served(open(2), 'regionals')).toEqual({ flagId: 3 });
    expect(served(open(3), 'stores')).toEqual({ flagId: 3 });
  });
});

test.each([
  ["the path's sector and banner", 'sectorId=68&storeId=31&flagId=3', { flagId: 3, sectorId: 68 }],
  [
    'the last banner, without one in the path',
    'sectorId=68&storeId=31',
    { flagId: 4, sectorId: 68 },
  ],
])('the stores of one sector are those of %s', (_, query, ids) => {
  const facts = at('regional', `list/sectors/store/${query}`, {
    all: { resultStoresBySector: true },
    last: { flags: 4, sectors: 5 },
  });
  expect(served(facts, 'storesBySector')).toEqual(ids);
});

test('without an entry record nothing is asked for on the first screen', () => {
  expect(controllerPlan({ ...at('general', ''), entry: {} })).toEqual({});
});

test('figures of another place never stand under the same key', () => {
  const paths = [
    '31&sectorId=68&sectionId=1',
    '34&sectorId=68&sectionId=1',
    '31&sectorId=5&sectionId=1',
  ];
  const more = [...paths, '31&sectorId=68&sectionId=2'];
  const plans = more.map((ids) =>
    controllerPlan(at('manager', `products/sectionsByStore/storeId=${ids}`)),
  );
  const keys = (name: 'productSalesByStoreAndSector' | 'sectionSalesByStore') =>
    new Set(plans.map((plan) => cacheKey(name, plan[name] ?? {}))).size;
  expect(keys('productSalesByStoreAndSector')).toBe(4);
  expect(keys('sectionSalesByStore')).toBe(3);

  const shared = dataSets.names.map((name) => cacheKey(name, {}));
  expect(new Set(shared).size).toBe(dataSets.names.length);
});
