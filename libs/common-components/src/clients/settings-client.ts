import { isRecord, persistedStore } from '@mobile/platform';
import type { ISelectedStore } from '../models';

/** The signed-in user, as kept on the device. */
export interface IStoredUser {
  /** The same as `name`. */
  cn: string;
  email: string;
  /** The login. */
  sAMAccountName: string;
  name: string;
  userPrincipalName: string;
  department: string;
  title: string;
  /** The CPF. */
  employeeID: string;
}

/** The day's approvals of one store. */
export interface IApprovalStats {
  store: string;
  /** "YYYYMMDD" */
  day: string;
  pending: number;
  finished: number;
  percent: number;
}

export interface ILastGoodsMovement {
  destino: string;
  deposito: string;
  motivo: string;
  store: string;
}

/**
 * Kept on the device under "settings"; a changed shape must still read what older versions wrote. The members of
 * the type `unknown` are for modules that are built elsewhere.
 */
export interface ISettings {
  LANGUAGE: unknown;
  /** Whether the onboarding is still to come. Missing on a new phone, which shows it. */
  FIRST_TIME: boolean;
  /** Platform name, " - " and app version. */
  VERSION: string;
  STORE: ISelectedStore;
  AUTH: unknown;
  USER_DETAIL: IStoredUser;
  DEVICE_TOKEN: string;
  /** Whether the user has accepted them. */
  PRIVACY_TERMS: boolean;
  USE_TERMS: boolean;
  // biome-ignore lint/suspicious/noExplicitAny: the donation form owns its shape
  LAST_DONNATION: any;
  /** The latest ping times in milliseconds, oldest first. */
  RTT: number[];
  /** The tab of the home screen. */
  ACTIVE_TAB: string;
  APPROVE_CENTER_STATS: IApprovalStats[];
  AUDIT_CENTER_STATS: unknown;
  TASK_CENTER_STATS: unknown;
  QID_LAST_CONFIG: ILastGoodsMovement;
  /** The tab of the task summary. */
  TAB_RESUME: string;
}

export default persistedStore<ISettings>('settings', {
  // `userLogout` of `UserClient` removes a person's settings at the very end of a logout. If a logout is cut off, they
  // are left, and tell the next sign-in of it.
  owner: 'phone',
  validators: {
    STORE: (store) => isRecord(store) && isRecord(store.Loja),
    USER_DETAIL: isRecord,
  },
});
