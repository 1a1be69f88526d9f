import { Device } from '@capacitor/device';
import { Network } from '@capacitor/network';
import { expect, test, vi } from 'vitest';
import { deviceInfo } from './device';
import { network } from './network';

test('a phone that can tell neither what it is nor whether it is online counts as online', async () => {
  vi.spyOn(Device, 'getInfo').mockRejectedValue(new Error('no'));
  vi.spyOn(Network, 'getStatus').mockRejectedValue(new Error('no'));
  expect(await deviceInfo()).toBeUndefined();
  expect((await network.status()).connected).toBe(true);
});
