import { listOfRecords } from '@mobile/platform';
import type { IStore } from '../models';
import { PERMISSIONS } from './permissions';
import type { IDecodedToken } from './token';

export interface IPermission {
  /** A value of `PERMISSIONS`. */
  functionality: string;
  /** Whether the user may use it in the selected store. */
  canAccess: boolean;
}

/** What decides where a right holds: the selected store, and what the user is responsible for. */
interface Scope {
  selected: IStore;
  home?: IStore;
  managerStores: string[];
  managerRegions: { id: number }[];
  directorFlags: { id: number }[];
}

type Rule = (scope: Scope) => boolean;

/** Small stores and pharmacies. Who belongs to one may adjust the stock of all stores of the same format. */
const FORMATS_THAT_SHARE_STOCK_ADJUSTMENT = [7, 9];

const directsBanner: Rule = ({ selected, directorFlags }) =>
  directorFlags.some(({ id }) => id === selected.flag_id);

const managesRegion: Rule = ({ selected, managerRegions }) =>
  managerRegions.some(({ id }) => id === selected.region_id);

const isHomeStore: Rule = ({ selected, home }) => home?.id === selected.id;

const isInHomeBanner: Rule = ({ selected, home }) =>
  home !== undefined && home.flag_id === selected.flag_id;

/** The auth service, too, gives nobody this right who has no home store. */
const managesStore: Rule = ({ selected, home, managerStores }) =>
  home !== undefined && managerStores.includes(selected.id);

const isOfHomeFormat: Rule = ({ selected, home }) =>
  FORMATS_THAT_SHARE_STOCK_ADJUSTMENT.some(
    (format) => home?.format_id === format && selected.format_id === format,
  );

const adjustsStock: Rule = (scope) =>
  isHomeStore(scope) || managesStore(scope) || isOfHomeFormat(scope);

const overseesStock: Rule = (scope) =>
  scope.home !== undefined && (adjustsStock(scope) || managesRegion(scope) || directsBanner(scope));

/**
 * In which stores a right holds. The auth service goes by the same rules. A right without a rule holds in every store.
 */
const RULES: Partial<Record<string, Rule>> = {
  [PERMISSIONS.SUMMARY_FLAG_TASK]: directsBanner,
  [PERMISSIONS.ONLINE_SALES_COMERCIAL_MANAGEMENT_VIEW]: directsBanner,
  [PERMISSIONS.MINIMUM_STOCK_ADJUST_RESUPPLIER]: directsBanner,
  [PERMISSIONS.SUMMARY_REGION_TASK]: managesRegion,
  [PERMISSIONS.EXCHANGE_CURRENCY_OPERATOR]: isHomeStore,
  [PERMISSIONS.EXCHANGE_CURRENCY_MANAGER]: isHomeStore,
  [PERMISSIONS.STOCK_ADJUST_CHECK]: isHomeStore,
  [PERMISSIONS.MINIMUM_STOCK_ADJUST]: isHomeStore,
  [PERMISSIONS.TASK_MUH_APPROVAL]: isHomeStore,
  [PERMISSIONS.TASK_MUH_MANAGEMENT]: isHomeStore,
  [PERMISSIONS.PRICE_CHANGE_REQUEST_CHECKER]: isHomeStore,
  [PERMISSIONS.PRICE_CHANGE_REQUEST_MANAGEMENT]: isHomeStore,
  [PERMISSIONS.PRICE_CHANGE_REQUEST_REPORT]: isHomeStore,
  [PERMISSIONS.ASV_TASK]: isHomeStore,
  [PERMISSIONS.CLEARANCE_PRODUCT_APP]: isHomeStore,
  [PERMISSIONS.CHECKLIST_OPENCLOSE]: isHomeStore,
  [PERMISSIONS.STOCK_ADJUST_APPROVE]: adjustsStock,
  [PERMISSIONS.STOCK_ADJUST_CREATE]: adjustsStock,
  [PERMISSIONS.STOCK_ADJUST_MANAGEMENT]: overseesStock,
  [PERMISSIONS.CHECKLIST_GENERIC]: isInHomeBanner,
  [PERMISSIONS.TASK_AEA_STORE_MANAGER]: managesStore,
};

/**
 * The user's rights by the token alone, for when the auth service can't be asked. There is an entry for each role of
 * the token, in its order.
 */
export function offlinePermissions(
  { payload }: IDecodedToken,
  home?: IStore | null,
  selected?: IStore | null,
): IPermission[] {
  const { roles, managerStores, managerRegions, directorFlags } = payload?.meta_data ?? {};
  const scope = selected && {
    selected,
    home: home ?? undefined,
    managerStores: managerStores ?? [],
    managerRegions: listOfRecords(managerRegions) ?? [],
    directorFlags: listOfRecords(directorFlags) ?? [],
  };
  return (roles ?? []).map((functionality) => {
    const rule = RULES[functionality];
    return { functionality, canAccess: !rule || (scope ? rule(scope) : false) };
  });
}
