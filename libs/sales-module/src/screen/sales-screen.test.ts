import { describe, expect, test } from 'vitest';
import { type ContextKey, contextKeys, type DataKey } from '../contexts/screen-contexts';
import { type CommonFilters, createInitialFilters } from '../state/filters';
import { parseAddress, pathTo, withRowIds } from './address';
import { resolveScreen } from './sales-screen';

const start = createInitialFilters(contextKeys).all;

function at(path: string, chosen: Partial<CommonFilters> = {}, scope = 'general') {
  const address = parseAddress(`/online-sales/${path}`);
  const { ctx } = address;
  if (!ctx) throw new Error(`${path} shows no figures`);
  return resolveScreen({ ...address, ctx }, { ...start, ...chosen }, scope);
}

const BY_STORES = { resultStoresBySector: true };
const COMMERCIAL = { commercialMode: true };
const BY_SECTOR = { ...COMMERCIAL, resultContextBySector: true };
const STORE = 'storeId=31&regionalId=12&flagId=3';

interface Case {
  path: string;
  /** The filters. */
  chosen: object;
  /** What the screen lists. */
  rows: DataKey;
  /** The chosen one of the chips that lead to the same screen of another store, region… */
  tabs?: [level: string, id: number | undefined];
  /** The levels whose names stand above the figures. */
  names: string[];
}

test.each<Case>([
  { path: 'list/flags', chosen: {}, rows: 'flags', names: [] },
  { path: 'dashboard/flags/flagId=3', chosen: {}, rows: 'flags', tabs: ['flag', 3], names: [] },
  {
    path: 'list/regionals/flag/flagId=3',
    chosen: {},
    rows: 'regionals',
    tabs: ['flag', 3],
    names: ['flag'],
  },
  {
    path: 'list/stores/regional/regionalId=12&flagId=3',
    chosen: {},
    rows: 'stores',
    tabs: ['regional', 12],
    names: ['flag', 'regional'],
  },
  {
    path: `dashboard/stores/${STORE}`,
    chosen: {},
    rows: 'stores',
    tabs: ['store', 31],
    names: ['flag', 'regional'],
  },
  {
    path: `dashboard/stores/${STORE}&resume`,
    chosen: {},
    rows: 'storesByModal',
    tabs: ['store', 31],
    names: ['flag', 'regional'],
  },
  {
    path: `list/sectors/store/${STORE}`,
    chosen: {},
    rows: 'sectors',
    tabs: ['store', 31],
    names: ['flag', 'regional', 'store'],
  },
  {
    path: `products/sectionsByStore/sectionId=9&sectorId=68&${STORE}`,
    chosen: {},
    rows: 'products',
    tabs: ['section', 9],
    names: ['flag', 'regional', 'store'],
  },

  // The stores of one sector are a list, and no other screen has to do with them.
  {
    path: `list/sectors/store/sectorId=68&${STORE}`,
    chosen: BY_STORES,
    rows: 'storesBySector',
    tabs: ['sector', 68],
    names: ['flag', 'regional', 'store'],
  },
  {
    path: `dashboard/sectors/sectorId=68&${STORE}`,
    chosen: BY_STORES,
    rows: 'sectors',
    tabs: ['sector', 68],
    names: ['flag', 'regional', 'store'],
  },
  {
    path: `list/stores/regional/regionalId=12&flagId=3`,
    chosen: BY_STORES,
    rows: 'stores',
    tabs: ['regional', 12],
    names: ['flag', 'regional'],
  },

  // The user switches to results by sector and back. The figures stay those of the banner that the address names.
  {
    path: 'list/sectorsByFlag/flag/sectorId=68&flagId=7',
    chosen: BY_SECTOR,
    rows: 'flagsBySector',
    tabs: ['sector', 68],
    names: [],
  },
  {
    path: 'list/sectorsByFlag/flag/sectorId=68&flagId=7',
    chosen: COMMERCIAL,
    rows: 'sectorsByFlag',
    tabs: ['flag', 7],
    names: [],
  },
  {
    path: 'dashboard/sectorsByFlag/flagId=7&sectorId=68',
    chosen: BY_SECTOR,
    rows: 'flagsBySector',
    tabs: ['flag', 7],
    names: ['sector'],
  },
  {
    path: 'dashboard/sectorsByFlag/flagId=7&sectorId=68',
    chosen: COMMERCIAL,
    rows: 'sectorsByFlag',
    tabs: ['sector', 68],
    names: ['flag'],
  },
  {
    path: 'list/sectionsByFlag/sector/sectorId=68&flagId=7',
    chosen: BY_SECTOR,
    rows: 'sectionsByFlag',
    tabs: ['sector', 68],
    names: ['flag'],
  },

  // Outside of the commercial mode, its switches change nothing.
  { path: 'list/flags', chosen: BY_SECTOR, rows: 'flags', names: [] },
  {
    path: `list/sectors/store/${STORE}`,
    chosen: BY_SECTOR,
    rows: 'sectors',
    tabs: ['store', 31],
    names: ['flag', 'regional', 'store'],
  },

  {
    path: 'products/customList/regionalId=12',
    chosen: { visionType: 2 },
    rows: 'customList',
    tabs: ['regional', 12],
    names: [],
  },
  // A store's number is never taken for a region's.
  {
    path: 'products/customList/storeId=31',
    chosen: { visionType: 2 },
    rows: 'customList',
    tabs: ['regional', undefined],
    names: [],
  },
])('$path with $chosen shows $rows', ({ path, chosen, rows, tabs, names }) => {
  const screen = at(path, chosen);
  expect(screen.dataKey).toBe(rows);
  expect(screen.tabs && [screen.tabs.level, screen.tabs.selectedId]).toEqual(tabs);
  expect(screen.breadCrumbLevels).toEqual(names);
});

test.each<{ path: string; chosen: object; choices: ContextKey }>([
  { path: 'list/stores', chosen: BY_STORES, choices: 'stores' },
  { path: `list/sectors/store/${STORE}`, chosen: BY_STORES, choices: 'storesBySector' },
  { path: `dashboard/stores/${STORE}&resume`, chosen: {}, choices: 'stores' },
  { path: `products/sectionsByStore/sectionId=9&${STORE}`, chosen: {}, choices: 'products' },
  {
    path: `products/sectionsByStore/sectionId=9&${STORE}`,
    chosen: COMMERCIAL,
    choices: 'productsByStore',
  },
  {
    path: 'list/sectorsByRegional/regional/regionalId=12',
    chosen: BY_SECTOR,
    choices: 'regionalsBySector',
  },
])('$path with $chosen has the measure and order of $choices', ({ path, chosen, choices }) => {
  expect(at(path, chosen).filtersContext).toBe(choices);
});

test('only in the commercial mode does the address of a store’s sections change "Tipo de Visão"', () => {
  const visionTypeWith = (chosen: object) =>
    at(`list/sectionsByStore/sector/sectorId=68&${STORE}`, chosen).applicableFilters.visionType;
  expect([visionTypeWith({}), visionTypeWith(COMMERCIAL)]).toEqual([1, 3]);
});

test.each([
  ['director', 'list/regionals/flag/flagId=3', true],
  ['regional', 'list/regionals', false],
  ['regional', 'list/stores/regional/regionalId=12', true],
  ['manager', 'list/stores', false],
  ['comercial', 'list/sectors/store/storeId=31', true],
])('the scope "%s" has chips for other stores or regions on %s: %s', (scope, path, can) => {
  expect(at(path, {}, scope).tabs !== undefined).toBe(can);
});

test('an id that the address lacks is taken from the list of its level', () => {
  const lacks = (path: string, chosen: object) => at(path, chosen).missingId?.dataKey;
  expect(lacks('list/sectorsByStore/store/storeId=31', COMMERCIAL)).toBeUndefined();
  expect(lacks('list/sectorsByStore/store/storeId=31', BY_SECTOR)).toBe('sectorsByStore');
  expect(lacks('list/sectorsByFlag/flag/sectorId=68', BY_SECTOR)).toBe('flags');
  expect(lacks(`list/sectors/store/${STORE}`, BY_STORES)).toBe('sectors');
  expect(lacks('products/customList/storeId=31', { visionType: 1 })).toBe('flags');
});

describe('the address of another store, banner or sector', () => {
  test.each([
    [
      'names its own region and banner',
      {
        query: `storeId=9&regionalId=2&flagId=1&resume`,
        level: 'store',
        next: 'storeId=31&regionalId=12&flagId=3&resume',
      },
    ],
    [
      'keeps the sector',
      { query: 'flagId=1&sectorId=68', level: 'flag', next: 'flagId=31&sectorId=68' },
    ],
    [
      'drops what belonged to the former one',
      { query: 'regionalId=2&flagId=1&sectorId=68', level: 'flag', next: 'flagId=31&sectorId=68' },
    ],
    [
      'drops the section with its sector',
      {
        query: 'sectionId=6801&sectorId=68&storeId=9',
        level: 'sector',
        next: 'sectorId=72&storeId=9',
      },
    ],
  ] as const)('%s', (_, { query, level, next }) => {
    const info = { _id: 31, _regionId: 12, _flagId: 3, _sectorId: 72 };
    expect(withRowIds(query, level, info)).toBe(next);
  });

  test('names the level above if it is that of a list', () => {
    const paths: [ContextKey, string][] = [
      ['stores', 'list/stores/regional/x'],
      ['sectionsByFlag', 'list/sectionsByFlag/sector/x'],
      ['sectorsByStore', 'list/sectorsByStore/store/x'],
    ];
    for (const [ctx, path] of paths) expect(pathTo('list', ctx, 'x')).toBe(path);
    expect(pathTo('dashboard', 'stores', 'x')).toBe('dashboard/stores/x');
  });
});
