import { createSharedState } from '@mobile/feature-kit';
import {
  AuthClient,
  type ISelectedStore,
  type IUserDetail,
  type IVeqReturn,
  SettingsClient,
  UserClient,
} from '@mobile/ondra-br-common-components';
import { clearUserData } from '@mobile/platform';
import { EConnType } from './connection-quality';
import { type IUserPermissions, NO_PERMISSIONS } from './permission-queries';

/** Pages read this through `useProfile`. */
export interface SessionState {
  store: ISelectedStore | null;
  userPerm: IUserPermissions;
  userDetail: Partial<IUserDetail>;
  /** Whether the user's rights have been checked since the start. */
  arePermissionsKnown: boolean;
  /** The user's tickets for requests within the group. */
  listVeqs: IVeqReturn[];
  /** Undefined until the phone has said whether it is online. */
  isConnected?: boolean;
  /** A notice says that the phone is online again. */
  showConnected: boolean;
  connDetail: EConnType;
  /** A dialog says that the session has ended. */
  modalAuthFailed: boolean;
  /** A dialog says that the app was updated, and asks to sign in again. */
  modalVersionFailed: boolean;
  /** A dialog offers a newer version. */
  modalHasNewVersion: boolean;
}

/**
 * The user's record, read from the token: most services only need the login, so the user can work before the rights are
 * checked. If another person has just signed in, what is left of the one before is removed.
 */
function readSignedInUser(): Partial<IUserDetail> {
  const token = AuthClient.decodeWithoutValidate(AuthClient.get('ACCESS_TOKEN') ?? '');
  if (!token) return {};
  const detail = AuthClient.getInfo(token);
  // Without a new sign-in it is the same person as before.
  if (!AuthClient.hasSignedIn()) return detail;
  const { sAMAccountName: login } = detail;
  const before = UserClient.getUserAd();
  if (!login || login.toLowerCase() === before?.toLowerCase()) return detail;
  // The former user's logout was cut off: nobody must go on in their store. It is gone from memory at once.
  if (before) SettingsClient.remove('STORE').catch(console.error);
  // Needed even after a complete logout: a late answer may have been kept. This doesn't touch the settings, with the
  // store and the user's record.
  clearUserData().catch(console.error);
  // Needed at once: what this user types is kept under their login.
  UserClient.setDetail(detail).catch(console.error);
  return detail;
}

export function createSessionState() {
  const userDetail = readSignedInUser();
  return createSharedState<SessionState>({
    store: SettingsClient.get('STORE'),
    userPerm: NO_PERMISSIONS,
    userDetail,
    arePermissionsKnown: false,
    listVeqs: [],
    isConnected: undefined,
    showConnected: false,
    connDetail: EConnType.GOOD,
    modalAuthFailed: false,
    modalVersionFailed: false,
    modalHasNewVersion: false,
  });
}
