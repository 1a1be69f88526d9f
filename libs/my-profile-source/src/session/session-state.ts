import { createState } from '@mobile/feature-kit';
import {
  AuthClient,
  type ISelectedStore,
  type IUserDetail,
  type IVeqReturn,
  SettingsClient,
} from '@mobile/ondra-br-common-components';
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
  return token ? AuthClient.getInfo(token) : {};
}

export const createSessionState = () =>
  createState<SessionState>({
    store: SettingsClient.get('STORE'),
    userPerm: NO_PERMISSIONS,
    userDetail: signedIn(),
    areRightsKnown: false,
    listVeqs: [],
    isConnected: undefined,
    showConnected: false,
    connDetail: EConnType.GOOD,
    modalAuthFailed: false,
    modalVersionFailed: false,
    modalHasNewVersion: false,
  });
