import { completeAddresses, type Settings } from '../config/settings';

/** Put in by the build: vite.config.ts. */
declare const __SETTINGS__: Settings;

// Unit tests have no `location`.
const origin = typeof location === 'undefined' ? 'http://localhost' : location.origin;

const secrets: Settings = completeAddresses(__SETTINGS__, origin);

export default secrets;
