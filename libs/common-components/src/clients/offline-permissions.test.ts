import { expect, test } from 'vitest';
import type { IStore } from '../models';
import { offlinePermissions } from './offline-permissions';
import { PERMISSIONS, type PermissionName } from './permissions';
import type { ITokenPayload } from './token';

type StoreNumbers = Required<Pick<IStore, 'flag_id' | 'region_id' | 'format_id'>>;
const store = (id: string, numbers: StoreNumbers): IStore => ({ id, Nome: id, ...numbers });

const home = store('H', { flag_id: 1, region_id: 1, format_id: 7 });
/** The stores that the user can select, by what makes them different. */
const stores = {
  home,
  managed: store('M', { flag_id: 2, region_id: 2, format_id: 1 }),
  inRegion: store('R', { flag_id: 3, region_id: 30, format_id: 1 }),
  inBanner: store('B', { flag_id: 40, region_id: 4, format_id: 1 }),
  ofHomeBanner: store('S', { flag_id: 1, region_id: 5, format_id: 9 }),
  ofHomeFormat: store('F', { flag_id: 6, region_id: 6, format_id: 7 }),
  // As the auth service does, the rules tell a text from a number.
  withTexts: store('T', { flag_id: '40' as never, region_id: '30' as never, format_id: 1 }),
  none: undefined,
};
/** What the user is responsible for. */
const scopes = {
  managerStores: ['M'],
  managerRegions: [{ id: 30 }],
  directorFlags: [{ id: 40 }],
};

/** The names of the stores in which the right holds. */
const grantedIn = (name: PermissionName, defaultStore?: IStore) => {
  const roles = [PERMISSIONS[name]];
  const payload: ITokenPayload = { iat: 0, email: '', meta_data: { ...scopes, roles } };
  return Object.entries(stores)
    .filter(([, selected]) => offlinePermissions({ payload }, defaultStore, selected)[0]?.canAccess)
    .map(([name]) => name);
};

const everywhere = Object.keys(stores);

/** These rights hold in the user's home store alone. Without a rule, a right holds in every store. */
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
  const one = store('1', { flag_id: 1, region_id: 1, format_id: 4 });
  const other = store('2', { flag_id: 2, region_id: 2, format_id: 4 });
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
