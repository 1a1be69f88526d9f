import { expect, test } from 'vitest';
import { withPermit } from '../../../platform/testing/with-permit';
import { playServices } from '../../testing/play-services';
import FirebaseClient from './firebase-client';
import SettingsClient from './settings-client';

test('a phone is announced with its user, and not at all without one', async () => {
  const calls = playServices(() => ({}));
  SettingsClient.setState({ DEVICE_TOKEN: 'push' });
  await withPermit(FirebaseClient).setUserDevice();
  expect(calls).toEqual([]);

  const user = { email: 'ana@x', sAMAccountName: 'ANA', employeeID: '529' };
  SettingsClient.setState({ USER_DETAIL: user as never, DEVICE_TOKEN: 'push' });
  await withPermit(FirebaseClient).setUserDevice();
  expect(calls).toMatchObject([
    {
      method: 'POST',
      path: '/push/send/deviceToken',
      body: {
        user_email: 'ana@x',
        user_ad: 'ANA',
        store_id: '',
        device_token: 'push',
        version: null,
        cpf: '529',
      },
    },
  ]);
});
