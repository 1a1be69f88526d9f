import { type Settings, withOrigin } from '../config/settings';

/** Put in by the build: vite.config.ts. */
declare const __SETTINGS__: Settings;

const origin = typeof location === 'undefined' ? 'http://localhost' : location.origin;

const secrets: Settings = withOrigin(__SETTINGS__, origin);

export default secrets;
export type { Settings };
