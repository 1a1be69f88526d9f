import {
  type IPermission,
  type ISelectedStore,
  type IStore,
  PERMISSIONS,
  type PermissionName,
  type PermissionText,
} from '@mobile/ondra-br-common-components';

/** The user's rights in the chosen store, and the places that they belong to or manage. */
export interface IUserPermissions {
  roles: IPermission[];
  userDefinition: {
    /** Their own store, whichever is chosen. */
    defaultStore?: IStore;
    /** The banners that they direct. */
    directorFlags: { id: number }[];
    managerRegions: { id: number }[];
    /** Ids of stores. */
    managerStores: string[];
  };
}

export type StockRole = 'MANAGER' | 'USER' | 'CHECKER' | 'PREVENTION';

/** In each part of the stock adjustments; undefined for no role. */
export interface IStockRoles {
  management?: StockRole;
  prevention?: StockRole;
  checker?: StockRole;
  create?: StockRole;
  approve?: StockRole;
}

/** Of which stores the user may see the summary of tasks. */
export type SummaryScope = 'all' | 'flag' | 'region' | 'store';
/** As what the user may see sales; empty for not at all. */
export type SalesScope = 'general' | 'director' | 'regional' | 'manager' | 'comercial' | '';

export const NO_PERMISSIONS: IUserPermissions = {
  roles: [],
  userDefinition: { directorFlags: [], managerRegions: [], managerStores: [] },
};

/** A store's `format_id`. */
const DISTRIBUTION_CENTRE = 4;

/** The members of `useProfile` for rights that hold whichever store is chosen. */
export function permissionQueries({ roles, userDefinition }: IUserPermissions) {
  const { directorFlags, managerRegions, managerStores } = userDefinition;

  const hasPermByName = (functionality: PermissionText): boolean =>
    roles.find((role) => role.functionality === functionality)?.canAccess ?? false;
  const hasAny = (...names: PermissionName[]) =>
    names.some((name) => hasPermByName(PERMISSIONS[name]));

  const hasResumeTaskPermission = (): boolean =>
    hasAny('SUMMARY_GENERAL_TASK', 'SUMMARY_REGION_TASK', 'SUMMARY_FLAG_TASK');

  /** Despite its name, gives how far the right to the summary of tasks reaches; "store" also without that right. */
  const hasResumeGeneralPermission = (): SummaryScope => {
    if (hasAny('SUMMARY_GENERAL_TASK')) return 'all';
    if (hasAny('SUMMARY_FLAG_TASK')) return 'flag';
    return hasAny('SUMMARY_REGION_TASK') ? 'region' : 'store';
  };

  const onlineSalesView = (): SalesScope => {
    if (hasAny('ONLINE_SALES_GENERAL')) return 'general';
    if (directorFlags.length) return 'director';
    if (managerRegions.length) return 'regional';
    if (managerStores.length) return 'manager';
    return hasAny('ONLINE_SALES_COMERCIAL_MANAGEMENT_VIEW') ? 'comercial' : '';
  };

  const hasFlashPermission = (): boolean => onlineSalesView() !== '';

  return {
    hasPermByName,
    hasResumeTaskPermission,
    hasResumeGeneralPermission,
    hasFlashPermission,
    onlineSalesView,
  };
}

/** The members of `useProfile` for rights in the chosen store. */
export function storePermissionQueries(
  userPerm: IUserPermissions,
  selected?: ISelectedStore | null,
) {
  const { roles, userDefinition } = userPerm;
  const { hasPermByName, hasFlashPermission, hasResumeTaskPermission } =
    permissionQueries(userPerm);
  const store = selected?.Loja;

  /** The user's roles in the stock adjustments. */
  const findUserProfile = (): IStockRoles => {
    // The service may list a right twice, refused and granted. Here one granted entry is enough; `hasPermByName` only
    // looks at the first.
    const hasAnyEntry = (...names: PermissionName[]) =>
      roles.some(
        ({ functionality, canAccess }) =>
          canAccess && names.some((name) => PERMISSIONS[name] === functionality),
      );
    const isManaged = Boolean(store?.id) && userDefinition.managerStores.includes(store?.id ?? '');
    const isHome = Boolean(store?.id) && userDefinition.defaultStore?.id === store?.id;
    /** The special role if the user has it, else "USER" or none. */
    const role = (first: StockRole | false, isUser: boolean) =>
      first || (isUser ? 'USER' : undefined);

    return {
      management: role(
        isManaged && hasAnyEntry('STOCK_ADJUST_MANAGEMENT') && 'MANAGER',
        hasAnyEntry(
          'STOCK_ADJUST_MANAGEMENT',
          'STOCK_ADJUST_GENERAL_MANAGEMENT',
          'STOCK_ADJUST_GI_APROVA',
          'STOCK_ADJUST_GI_TOMA',
        ),
      ),
      prevention: role(
        isHome && hasAnyEntry('STOCK_ADJUST_PREVENTION') && 'PREVENTION',
        hasAnyEntry('STOCK_ADJUST_GENERAL_PREVENTION'),
      ),
      checker: role(
        isHome && hasAnyEntry('STOCK_ADJUST_CHECK') && 'CHECKER',
        hasAnyEntry('STOCK_ADJUST_GENERAL_CHECK'),
      ),
      create: role(
        isManaged && hasAnyEntry('STOCK_ADJUST_CREATE') && 'MANAGER',
        hasAnyEntry('STOCK_ADJUST_CREATE', 'STOCK_ADJUST_GENERAL_CREATE'),
      ),
      approve: role(
        isManaged && hasAnyEntry('STOCK_ADJUST_APPROVE') && 'MANAGER',
        hasAnyEntry('STOCK_ADJUST_APPROVE', 'STOCK_ADJUST_GENERAL_APPROVE'),
      ),
    };
  };

  /**
   * The rights to the chosen store's checklists. Managers review those of all stores (`isGeneral`), of its region or of
   * this store alone. Executers answer them.
   */
  const getOpenClosePermissions = () => ({
    isGeneral: hasPermByName(PERMISSIONS.CHECKLIST_GENERAL),
    isRegional:
      store !== undefined && userDefinition.managerRegions.some(({ id }) => id === store.region_id),
    isManager: store !== undefined && userDefinition.managerStores.includes(store.id),
    /** Of all checklists. */
    isExecuter: hasPermByName(PERMISSIONS.CHECKLIST_OPENCLOSE),
    /** Of those that aren't for opening or closing the store. */
    isGenericExecuter: hasPermByName(PERMISSIONS.CHECKLIST_GENERIC),
  });

  /** Whether the home has a tab "Gestão" for this user. */
  const hasManagerTabPermission = (): boolean => {
    const { isGeneral, isRegional, isManager } = getOpenClosePermissions();
    return (
      (store?.format_id === DISTRIBUTION_CENTRE && hasPermByName(PERMISSIONS.MY_OPERATION)) ||
      hasFlashPermission() ||
      hasResumeTaskPermission() ||
      isGeneral ||
      isRegional ||
      isManager ||
      findUserProfile().management !== undefined
    );
  };

  return { findUserProfile, getOpenClosePermissions, hasManagerTabPermission };
}
