import { Capacitor } from '@capacitor/core';
import { version } from '../../../package.json';

export type PlatformName = 'ios' | 'android' | 'web';

export const platformName = () => Capacitor.getPlatform() as PlatformName;
export const isNativePhone = () => Capacitor.isNativePlatform();
export const appVersion = version;
