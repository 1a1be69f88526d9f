import { PERMISSIONS, type PermissionName } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import {
  type IUserPermissions,
  permissionQueries,
  storePermissionQueries,
} from './permission-queries';

const store = { id: 'B031', Nome: 'Atalaia', flag_id: 3, region_id: 12, format_id: 1 };

interface Case {
  rights?: PermissionName[];
  where?: Partial<IUserPermissions['userDefinition']>;
  /** The chosen store, as far as it differs from `store`. `null` for a user who has chosen none. */
  chosen?: Partial<typeof store> | null;
  /** Only the answers that differ from `NOTHING`, which are those for a user without any right. */
  answers: Record<string, unknown>;
}

const NOTHING = {
  hasResumeTaskPermission: false,
  hasResumeGeneralPermission: 'store',
  hasFlashPermission: false,
  onlineSalesView: '',
  hasManagerTabPermission: false,
  management: undefined,
  prevention: undefined,
  checker: undefined,
  create: undefined,
  approve: undefined,
  isGeneral: false,
  isRegional: false,
  isManager: false,
  isExecuter: false,
  isGenericExecuter: false,
};

const sales = (onlineSalesView: string) => ({
  onlineSalesView,
  hasFlashPermission: true,
  hasManagerTabPermission: true,
});
const summary = (hasResumeGeneralPermission: string) => ({
  hasResumeGeneralPermission,
  hasResumeTaskPermission: true,
  hasManagerTabPermission: true,
});
const STOCK_MANAGER: PermissionName[] = [
  'STOCK_ADJUST_MANAGEMENT',
  'STOCK_ADJUST_CREATE',
  'STOCK_ADJUST_APPROVE',
];
const STOCK_USER = { management: 'USER', create: 'USER', approve: 'USER' };

const CASES: Record<string, Case> = {
  'a user without any right': { answers: {} },
  'a user without any right or store': { chosen: null, answers: {} },

  'summary of everything': { rights: ['SUMMARY_GENERAL_TASK'], answers: summary('all') },
  'summary of banner and region': {
    rights: ['SUMMARY_REGION_TASK', 'SUMMARY_FLAG_TASK'],
    answers: summary('flag'),
  },
  'summary of a region': { rights: ['SUMMARY_REGION_TASK'], answers: summary('region') },

  'general sales': {
    rights: ['ONLINE_SALES_GENERAL'],
    where: { directorFlags: [{ id: 3 }] },
    answers: sales('general'),
  },
  'banner director with the commercial view': {
    rights: ['ONLINE_SALES_COMERCIAL_MANAGEMENT_VIEW'],
    where: { directorFlags: [{ id: 3 }] },
    answers: sales('director'),
  },
  'manager of another region': {
    where: { managerRegions: [{ id: 99 }], managerStores: ['B900'] },
    answers: sales('regional'),
  },
  'manager of another store': { where: { managerStores: ['B900'] }, answers: sales('manager') },
  'commercial view alone': {
    rights: ['ONLINE_SALES_COMERCIAL_MANAGEMENT_VIEW'],
    answers: sales('comercial'),
  },

  'stock rights in a managed store': {
    rights: STOCK_MANAGER,
    where: { managerStores: ['B031'] },
    answers: {
      ...sales('manager'),
      isManager: true,
      management: 'MANAGER',
      create: 'MANAGER',
      approve: 'MANAGER',
    },
  },
  'stock rights in any other store': {
    rights: STOCK_MANAGER,
    answers: { ...STOCK_USER, hasManagerTabPermission: true },
  },
  'general stock rights without a store': {
    rights: [
      'STOCK_ADJUST_GI_TOMA',
      'STOCK_ADJUST_GENERAL_CREATE',
      'STOCK_ADJUST_GENERAL_APPROVE',
      'STOCK_ADJUST_GENERAL_CHECK',
      'STOCK_ADJUST_GENERAL_PREVENTION',
    ],
    chosen: null,
    answers: { ...STOCK_USER, checker: 'USER', prevention: 'USER', hasManagerTabPermission: true },
  },
  'checker and prevention at home': {
    rights: ['STOCK_ADJUST_CHECK', 'STOCK_ADJUST_PREVENTION'],
    where: { defaultStore: store },
    answers: { checker: 'CHECKER', prevention: 'PREVENTION' },
  },
  'checker and prevention elsewhere': {
    rights: ['STOCK_ADJUST_CHECK', 'STOCK_ADJUST_PREVENTION'],
    where: { defaultStore: { ...store, id: 'B034' } },
    answers: {},
  },
  'checker without any store': { rights: ['STOCK_ADJUST_CHECK'], chosen: null, answers: {} },

  'checklists of every store': {
    rights: ['CHECKLIST_GENERAL'],
    answers: { isGeneral: true, hasManagerTabPermission: true },
  },
  'checklists of the region': {
    where: { managerRegions: [{ id: 12 }] },
    answers: { ...sales('regional'), isRegional: true },
  },
  'a region without a store': {
    where: { managerRegions: [{ id: 12 }], managerStores: ['B031'] },
    chosen: null,
    answers: sales('regional'),
  },
  'user who fills in checklists': {
    rights: ['CHECKLIST_OPENCLOSE', 'CHECKLIST_GENERIC'],
    answers: { isExecuter: true, isGenericExecuter: true },
  },

  'centre staff in the centre': {
    rights: ['MY_OPERATION'],
    chosen: { format_id: 4 },
    answers: { hasManagerTabPermission: true },
  },
  'centre staff in a store': { rights: ['MY_OPERATION'], answers: {} },
};

test.each(Object.entries(CASES))(
  'each query about rights has its answer for: %s',
  (_, { rights = [], where, chosen, answers }) => {
    const userPerm: IUserPermissions = {
      roles: rights.map((name) => ({ functionality: PERMISSIONS[name], canAccess: true })),
      userDefinition: { directorFlags: [], managerRegions: [], managerStores: [], ...where },
    };
    const selected = chosen === null ? null : { Loja: { ...store, ...chosen } };
    const ofUser = permissionQueries(userPerm);
    const inStore = storePermissionQueries(userPerm, selected);

    expect({
      hasResumeTaskPermission: ofUser.hasResumeTaskPermission(),
      hasResumeGeneralPermission: ofUser.hasResumeGeneralPermission(),
      hasFlashPermission: ofUser.hasFlashPermission(),
      onlineSalesView: ofUser.onlineSalesView(),
      hasManagerTabPermission: inStore.hasManagerTabPermission(),
      ...inStore.findUserProfile(),
      ...inStore.getOpenClosePermissions(),
    }).toEqual({ ...NOTHING, ...answers });
  },
);

test('if a right is listed twice, the first entry counts in menus, and any entry for the stock roles', () => {
  const functionality = PERMISSIONS.STOCK_ADJUST_CREATE;
  const userPerm: IUserPermissions = {
    roles: [
      { functionality, canAccess: false },
      { functionality, canAccess: true },
    ],
    userDefinition: { directorFlags: [], managerRegions: [], managerStores: [] },
  };
  expect(permissionQueries(userPerm).hasPermByName(functionality)).toBe(false);
  expect(storePermissionQueries(userPerm, null).findUserProfile().create).toBe('USER');
});
