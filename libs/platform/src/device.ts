import { Capacitor } from '@capacitor/core';
import { Device, type DeviceInfo } from '@capacitor/device';
import { version } from '../../../package.json';

export type PlatformName = 'ios' | 'android' | 'web';
export type { DeviceInfo };

export const platformName = () => Capacitor.getPlatform() as PlatformName;
export const isNativePhone = () => Capacitor.isNativePlatform();
export const appVersion = version;
/** The model and the system of the phone. Nothing when the phone can't tell. */
export const deviceInfo = (): Promise<DeviceInfo | undefined> =>
  Device.getInfo().catch(() => undefined);
