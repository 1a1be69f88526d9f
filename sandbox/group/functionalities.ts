import {
  PERMISSIONS,
  type PermissionName,
} from '../../libs/common-components/src/clients/permissions';

/** The stores in which a right holds, if it doesn't hold in all of them. */
export type Scope =
  | 'directed banner' // stores of a banner that the user directs
  | 'managed region'
  | 'default store' // where the user works
  | 'default or managed store'
  | 'default banner' // stores of the same banner as the default store
  | 'default, managed or directed'
  | 'managed store';

/** A right, by the app's own name. The services call it a functionality, and write its text. */
export type Functionality = PermissionName;
export const functionalities = Object.keys(PERMISSIONS) as Functionality[];
export const getFunctionalityText = (name: Functionality): string => PERMISSIONS[name];

export function parseFunctionality(name: string): Functionality {
  const found = functionalities.find((it) => it === name);
  if (!found) throw new Error(`The app knows no right ${name}`);
  return found;
}

/**
 * In which stores each right holds. Only the auth service has these rules: the app just hears whether the user has the
 * right in the chosen store. Rights that aren't listed here hold everywhere.
 */
export const scopes: Partial<Record<Functionality, Scope>> = {
  SUMMARY_FLAG_TASK: 'directed banner',
  SUMMARY_REGION_TASK: 'managed region',
  ONLINE_SALES_COMERCIAL_MANAGEMENT_VIEW: 'directed banner',
  EXCHANGE_CURRENCY_OPERATOR: 'default store',
  EXCHANGE_CURRENCY_MANAGER: 'default store',
  STOCK_ADJUST_APPROVE: 'default or managed store',
  STOCK_ADJUST_CHECK: 'default store',
  STOCK_ADJUST_CREATE: 'default or managed store',
  STOCK_ADJUST_MANAGEMENT: 'default, managed or directed',
  MINIMUM_STOCK_ADJUST: 'default store',
  MINIMUM_STOCK_ADJUST_RESUPPLIER: 'directed banner',
  TASK_MUH_APPROVAL: 'default store',
  TASK_MUH_MANAGEMENT: 'default store',
  PRICE_CHANGE_REQUEST_CHECKER: 'default store',
  PRICE_CHANGE_REQUEST_MANAGEMENT: 'default store',
  PRICE_CHANGE_REQUEST_REPORT: 'default store',
  ASV_TASK: 'default store',
  CLEARANCE_PRODUCT_APP: 'default store',
  CHECKLIST_GENERIC: 'default banner',
  CHECKLIST_OPENCLOSE: 'default store',
  TASK_AEA_STORE_MANAGER: 'managed store',
};
