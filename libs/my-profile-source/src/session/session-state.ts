import { createState } from '@mobile/feature-kit';
import {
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

export const createSessionState = () =>
  createState<SessionState>({
    store: SettingsClient.get('STORE'),
    userPerm: NO_PERMISSIONS,
    userDetail: {},
    areRightsKnown: false,
    listVeqs: [],
    isConnected: undefined,
    showConnected: false,
    connDetail: EConnType.GOOD,
    modalAuthFailed: false,
    modalVersionFailed: false,
    modalHasNewVersion: false,
  });
