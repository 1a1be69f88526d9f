import { describe, expect, test } from 'vitest';
import { type ContextKey, contextKeys, type DataKey } from '../contexts/screen-contexts';
import { type CommonFilters, startFilters } from '../state/filters';
import { pathTo, readAddress, withEntity } from './address';
import { screenOf } from './screen-of';

const start = startFilters(contextKeys).all;

function at(path: string, chosen: Partial<CommonFilters> = {}, scope = 'general') {
  const address = readAddress(`/online-sales/${path}`);
  const { ctx } = address;
  if (!ctx) throw new Error(`${path} shows no figures`);
  return screenOf({ ...address, ctx }, { ...start, ...chosen }, scope);
}

const BY_STORES = { resultStoresBySector: true };
const COMMERCIAL = { commercialMode: true };
const BY_SECTOR = { ...COMMERCIAL, resultContextBySector: true };
const STORE = 'storeId=31&regionalId=12&flagId=3';

/** Of the chosen one: its level and id. */
type Chosen = [level: string, id: number | undefined] | undefined;

test.each<[string, object, DataKey, Chosen, string[]]>([
  ['list/flags', {}, 'flags', undefined, []],
  ['dashboard/flags/flagId=3', {}, 'flags', ['flag', 3], []],
  ['list/regionals/flag/flagId=3', {}, 'regionals', ['flag', 3], ['flag']],
  [
    'list/stores/regional/regionalId=12&flagId=3',
    {},
    'stores',
    ['regional', 12],
    ['flag', 'regional'],
  ],
  [`dashboard/stores/${STORE}`, {}, 'stores', ['store', 31], ['flag', 'regional']],
  [`dashboard/stores/${STORE}&resume`, {}, 'storesByModal', ['store', 31], ['flag', 'regional']],
  [`list/sectors/store/${STORE}`, {}, 'sectors', ['store', 31], ['flag', 'regional', 'store']],
  [
    `products/sectionsByStore/sectionId=9&sectorId=68&${STORE}`,
    {},
    'products',
    ['section', 9],
    ['flag', 'regional', 'store'],
  ],

  // The stores of one sector are a list, and no other screen has to do with them.
  [
    `list/sectors/store/sectorId=68&${STORE}`,
    BY_STORES,
    'storesBySector',
    ['sector', 68],
    ['flag'],
  ],
  [
    `dashboard/sectors/sectorId=68&${STORE}`,
    BY_STORES,
    'sectors',
    ['sector', 68],
    ['flag', 'regional', 'store'],
  ],
  [
    `list/stores/regional/regionalId=12&flagId=3`,
    BY_STORES,
    'stores',
    ['regional', 12],
    ['flag', 'regional'],
  ],

  // Switched to results by sector and back, the figures stay those of the one that the address names.
  ['list/sectorsByFlag/flag/sectorId=68&flagId=7', BY_SECTOR, 'flagsBySector', ['sector', 68], []],
  ['list/sectorsByFlag/flag/sectorId=68&flagId=7', COMMERCIAL, 'sectorsByFlag', ['flag', 7], []],
  [
    'dashboard/sectorsByFlag/flagId=7&sectorId=68',
    BY_SECTOR,
    'flagsBySector',
    ['flag', 7],
    ['sector'],
  ],
  [
    'dashboard/sectorsByFlag/flagId=7&sectorId=68',
    COMMERCIAL,
    'sectorsByFlag',
    ['sector', 68],
    ['flag'],
  ],
  [
    'list/sectionsByFlag/sector/sectorId=68&flagId=7',
    BY_SECTOR,
    'sectionsByFlag',
    ['sector', 68],
    ['flag'],
  ],

  // The other view's switches count for nothing.
  ['list/flags', BY_SECTOR, 'flags', undefined, []],
  [
    `list/sectors/store/${STORE}`,
    BY_SECTOR,
    'sectors',
    ['store', 31],
    ['flag', 'regional', 'store'],
  ],

  ['products/customList/regionalId=12', { visionType: 2 }, 'customList', ['regional', 12], []],
  // A store's number is never taken for a region's.
  ['products/customList/storeId=31', { visionType: 2 }, 'customList', ['regional', undefined], []],
])('%s with %j shows %s', (path, chosen, rows, id, names) => {
  const screen = at(path, chosen);
  expect(screen.rows).toBe(rows);
  expect(screen.tabs && [screen.tabs.level, screen.tabs.id]).toEqual(id);
  expect(screen.names).toEqual(names);
});

test('the measure is that of the rows', () => {
  const choices = ([path, chosen]: [string, object]) => at(path, chosen).choices;
  expect(
    (
      [
        ['list/stores', BY_STORES],
        [`list/sectors/store/${STORE}`, BY_STORES],
        [`dashboard/stores/${STORE}&resume`, {}],
        [`products/sectionsByStore/sectionId=9&${STORE}`, {}],
        [`products/sectionsByStore/sectionId=9&${STORE}`, COMMERCIAL],
        ['list/sectorsByRegional/regional/regionalId=12', BY_SECTOR],
      ] as [string, object][]
    ).map(choices),
  ).toEqual([
    'stores',
    'storesBySector',
    'stores',
    'products',
    'productsByStore',
    'regionalsBySector',
  ]);
});

test.each([
  ['director', 'list/regionals/flag/flagId=3', true],
  ['regional', 'list/regionals', false],
  ['regional', 'list/stores/regional/regionalId=12', true],
  ['manager', 'list/stores', false],
  ['comercial', 'list/sectors/store/storeId=31', true],
])('whether %s can change to a sibling on %s: %s', (scope, path, can) => {
  expect(at(path, {}, scope).tabs !== undefined).toBe(can);
});

test('what an address leaves open is asked for', () => {
  const lacks = (path: string, chosen: object) => at(path, chosen).lacks?.rows;
  expect(lacks('list/sectorsByStore/store/storeId=31', COMMERCIAL)).toBeUndefined();
  expect(lacks('list/sectorsByStore/store/storeId=31', BY_SECTOR)).toBe('sectorsByStore');
  expect(lacks('list/sectorsByFlag/flag/sectorId=68', BY_SECTOR)).toBe('flags');
  expect(lacks(`list/sectors/store/${STORE}`, BY_STORES)).toBe('sectors');
  expect(lacks('products/customList/storeId=31', { visionType: 1 })).toBe('flags');
});

describe('an address for another one', () => {
  test.each([
    [
      'names its own region and banner',
      `storeId=9&regionalId=2&flagId=1&resume`,
      'store',
      'storeId=31&regionalId=12&flagId=3&resume',
    ],
    ['keeps the sector', 'flagId=1&sectorId=68', 'flag', 'flagId=31&sectorId=68'],
    [
      'drops what belonged to the former one',
      'regionalId=2&flagId=1&sectorId=68',
      'flag',
      'flagId=31&sectorId=68',
    ],
    [
      'drops the section with its sector',
      'sectionId=6801&sectorId=68&storeId=9',
      'sector',
      'sectorId=72&storeId=9',
    ],
  ] as const)('%s', (_, query, level, next) => {
    const info = { _id: 31, _regionId: 12, _flagId: 3, _sectorId: 72 };
    expect(withEntity(query, level, info)).toBe(next);
  });

  test('says on lists under what they hang', () => {
    const paths: [ContextKey, string][] = [
      ['stores', 'list/stores/regional/x'],
      ['sectionsByFlag', 'list/sectionsByFlag/sector/x'],
      ['sectorsByStore', 'list/sectorsByStore/store/x'],
    ];
    for (const [ctx, path] of paths) expect(pathTo('list', ctx, 'x')).toBe(path);
    expect(pathTo('dashboard', 'stores', 'x')).toBe('dashboard/stores/x');
  });
});
