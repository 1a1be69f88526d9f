import type { SharedState } from '@mobile/feature-kit';
import { AuthClient, SettingsClient } from '@mobile/ondra-br-common-components';
import { appVersion, platformName } from '@mobile/platform';
import type { SessionState } from './session-state';

/** As the services know it, such as "android - 2.40.6". */
export const versionWithPlatform = (): string => `${platformName()} - ${appVersion}`;

/**
 * Opens a dialog if there is a newer version, or if the app was updated since the last check: `modalVersionFailed` then
 * asks to sign in again.
 */
export async function checkVersion(state: SharedState<SessionState>): Promise<void> {
  if (!state.get().isConnected) return;
  const before = SettingsClient.get('VERSION');
  await SettingsClient.set('VERSION', versionWithPlatform()).catch(console.error);
  if (before && before !== versionWithPlatform()) return state.set({ modalVersionFailed: true });
  if (!(await AuthClient.checkVersion(appVersion))) state.set({ modalHasNewVersion: true });
}
