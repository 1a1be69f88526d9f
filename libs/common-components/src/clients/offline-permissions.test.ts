import { expect, test } from 'vitest';
import type { IStore } from '../models';
import { offlinePermissions } from './offline-permissions';
import { PERMISSIONS, type PermissionName } from './permissions';
import type { ITokenPayload } from './token';

const store = (id: string, flag_id: number, region_id: number, format_id: number): IStore => ({
  id,
  Nome: id,
  flag_id,
  region_id,
  format_id,
});

const home = store('H', 1, 1, 7);
const stores = {
  home,
  managed: store('M', 2, 2, 1),
  // Some services write their numbers as texts.
  inRegion: store('R', 3, '30' as never, 1),
  inBanner: store('B', 40, 4, 1),
  ofHomeBanner: store('S', 1, 5, 9),
  ofHomeFormat: store('F', 6, 6, '7' as never),
  none: undefined,
};
const scopes = {
  managerStores: ['M'],
  managerRegions: [{ id: 30 }],
  directorFlags: [{ id: 40 }],
};

const grantedIn = (name: PermissionName, defaultStore?: IStore) => {
  const roles = [PERMISSIONS[name]];
  const payload: ITokenPayload = { iat: 0, email: '', meta_data: { ...scopes, roles } };
  return Object.entries(stores)
    .filter(([, selected]) => offlinePermissions({ payload }, defaultStore, selected)[0]?.canAccess)
    .map(([name]) => name);
};

const everywhere = Object.keys(stores);

/** A line that is left out there grants what belongs to one store in all of them. */
const AT_HOME: PermissionName[] = [
  'ASV_TASK',
  'CHECKLIST_OPENCLOSE',
  'CLEARANCE_PRODUCT_APP',
  'EXCHANGE_CURRENCY_MANAGER',
  'EXCHANGE_CURRENCY_OPERATOR',
  'MINIMUM_STOCK_ADJUST',
  'PRICE_CHANGE_REQUEST_CHECKER',
  'PRICE_CHANGE_REQUEST_MANAGEMENT',
  'PRICE_CHANGE_REQUEST_REPORT',
  'STOCK_ADJUST_CHECK',
  'TASK_MUH_APPROVAL',
  'TASK_MUH_MANAGEMENT',
];

test.each<[PermissionName, string[], string[]]>([
  ['SUMMARY_GENERAL_TASK', everywhere, everywhere],
  ['ORDER_STORE', everywhere, everywhere],
  ['SUMMARY_FLAG_TASK', ['inBanner'], ['inBanner']],
  ['ONLINE_SALES_COMERCIAL_MANAGEMENT_VIEW', ['inBanner'], ['inBanner']],
  ['MINIMUM_STOCK_ADJUST_RESUPPLIER', ['inBanner'], ['inBanner']],
  ['SUMMARY_REGION_TASK', ['inRegion'], ['inRegion']],
  ...AT_HOME.map((name): [PermissionName, string[], string[]] => [name, ['home'], []]),
  ['STOCK_ADJUST_CREATE', ['home', 'managed', 'ofHomeFormat'], []],
  ['STOCK_ADJUST_APPROVE', ['home', 'managed', 'ofHomeFormat'], []],
  ['CHECKLIST_GENERIC', ['home', 'ofHomeBanner'], []],
  ['STOCK_ADJUST_MANAGEMENT', ['home', 'managed', 'inRegion', 'inBanner', 'ofHomeFormat'], []],
  ['TASK_AEA_STORE_MANAGER', ['managed'], []],
])('%s is granted in %j, without a default store in %j', (name, expected, withoutHome) => {
  expect(grantedIn(name, home)).toEqual(expected);
  expect(grantedIn(name)).toEqual(withoutHome);
});

test('formats other than 7 and 9 share no stock adjustment', () => {
  const [one, other] = [store('1', 1, 1, 4), store('2', 2, 2, 4)];
  const payload = { iat: 0, email: '', meta_data: { roles: [PERMISSIONS.STOCK_ADJUST_CREATE] } };
  expect(offlinePermissions({ payload }, one, other)[0]?.canAccess).toBe(false);
});

test('each role of the token gives one entry in the same order, also an unknown or repeated one', () => {
  const roles = ['Nova', PERMISSIONS.ASV_TASK, PERMISSIONS.ASV_TASK];
  const payload = { iat: 0, email: '', meta_data: { roles } };
  expect(offlinePermissions({ payload }, home, home)).toEqual(
    roles.map((functionality) => ({ functionality, canAccess: true })),
  );
  expect(offlinePermissions({ payload: { iat: 0, email: '' } }, home, home)).toEqual([]);
});

test('a null in the token means that the user has no such stores, regions or banners', () => {
  const lacking = { managerStores: null, managerRegions: null, directorFlags: null } as object;
  const granted = (name: PermissionName) => {
    const payload = { iat: 0, email: '', meta_data: { ...lacking, roles: [PERMISSIONS[name]] } };
    return offlinePermissions({ payload }, null, home)[0]?.canAccess;
  };
  expect(granted('ORDER_STORE')).toBe(true);
  for (const name of [
    'CHECKLIST_GENERIC',
    'TASK_AEA_STORE_MANAGER',
    'SUMMARY_FLAG_TASK',
  ] as const) {
    expect(granted(name)).toBe(false);
  }
});

test('the service writes no-break spaces into the right to create tasks', () => {
  expect(PERMISSIONS.TASK_MANAGEMENT).toBe('Criação\u00a0de\u00a0tarefas');
});
