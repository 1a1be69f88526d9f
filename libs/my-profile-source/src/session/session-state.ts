import { createState } from '@mobile/feature-kit';
import {
  AuthClient,
  type ISelectedStore,
  type IUserDetail,
  type IVeqReturn,
  SettingsClient,
  UserClient,
} from '@mobile/ondra-br-common-components';
import { forgetPerson } from '@mobile/platform';
import { EConnType } from './connection-quality';
import { type IUserPermissions, NO_PERMISSIONS } from './permission-queries';

export interface SessionState {
  store: ISelectedStore | null;
  /** Where another window works now, while this one still shows a page about `store`. */
  storeElsewhere?: ISelectedStore;
  userPerm: IUserPermissions;
  userDetail: Partial<IUserDetail>;
  /** Whether the user's rights have been checked since the start. */
  areRightsKnown: boolean;
  listVeqs: IVeqReturn[];
  /** Nothing before the first reading. */
  isConnected?: boolean;
  showConnected: boolean;
  connDetail: EConnType;
  modalAuthFailed: boolean;
  modalVersionFailed: boolean;
  modalHasNewVersion: boolean;
}

/** Most services know the user by the login: whoever starts the app on a weak line can work before rights are checked. */
function signedIn(): Partial<IUserDetail> {
  const token = AuthClient.decodeWithoutValidate(AuthClient.get('ACCESS_TOKEN') ?? '');
  if (!token) return {};
  const detail = AuthClient.getInfo(token);
  // Who goes on is the same person, in whatever form the service's last answer wrote the login.
  if (!AuthClient.hasSignedIn()) return detail;
  const { sAMAccountName: login } = detail;
  const before = UserClient.getUserAd();
  if (!login || login.toLowerCase() === before?.toLowerCase()) return detail;
  // The logout of the person before was cut off: nobody must go on in their store.
  if (before) SettingsClient.remove('STORE').catch(console.error);
  // After a complete logout, too: an answer may have come late, and been kept.
  forgetPerson().catch(console.error);
  // What this one types from now on is found by the login.
  UserClient.setDetail(detail).catch(console.error);
  return detail;
}

export function createSessionState() {
  const userDetail = signedIn();
  return createState<SessionState>({
    store: SettingsClient.get('STORE'),
    userPerm: NO_PERMISSIONS,
    userDetail,
    areRightsKnown: false,
    listVeqs: [],
    isConnected: undefined,
    showConnected: false,
    connDetail: EConnType.GOOD,
    modalAuthFailed: false,
    modalVersionFailed: false,
    modalHasNewVersion: false,
  });
}
