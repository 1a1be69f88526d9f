import { defineClient, path, type ReadPermit, type WritePermit } from '@mobile/platform';
import secrets from '@mobile/secrets';
import SettingsClient from './settings-client';
import UserClient from './user-client';

/** A notification for the people who manage a store. */
export interface IPush {
  /** The store's id. */
  managerStoreId: string;
  title: string;
  message: string;
  /** The sender's login, if it is known. */
  sendByAd?: string;
}

const service = defineClient({
  baseUrl: secrets.REACT_APP_FIREBASE_API_ENDPOINT,
  auth: 'bearer',
  via: 'shared',
});

const chosenStoreId = (): string => SettingsClient.get('STORE')?.Loja.id ?? '';

function getUserDeviceParams() {
  const user = UserClient.getUserDetail();
  return {
    user_email: user.email ?? null,
    user_ad: user.sAMAccountName ?? '',
    store_id: chosenStoreId(),
    device_token: SettingsClient.get('DEVICE_TOKEN'),
    version: SettingsClient.get('VERSION'),
    cpf: user.employeeID,
  };
}

/** Notifications to the phones of other users. */
export default {
  /** For modules that are built elsewhere, as are the next two. */
  loadStore: chosenStoreId,
  getUserDeviceParams,
  async getTokenByUser(this: ReadPermit, userAd: string) {
    return (await service.get(this, path`/find/user/${userAd}`)).data;
  },

  /** Tells the service whose phone this is, unless nobody is signed in. */
  async setUserDevice(this: WritePermit): Promise<void> {
    const device = getUserDeviceParams();
    if (device.user_ad) await service.post(this, '/send/deviceToken', { body: device });
  },

  async sendNotification(this: WritePermit, push: IPush) {
    return (await service.post(this, '/send/push', { body: push })).data;
  },
};
