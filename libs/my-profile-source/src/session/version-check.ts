import type { State } from '@mobile/feature-kit';
import { AuthClient, SettingsClient } from '@mobile/ondra-br-common-components';
import { appVersion, platformName } from '@mobile/platform';
import type { SessionState } from './session-state';

/** As the services know it. */
export const ownVersion = (): string => `${platformName()} - ${appVersion}`;

/** Tells who has been given another version since the last time, and who could have a newer one. */
export async function checkVersion(state: State<SessionState>): Promise<void> {
  if (!state.get().isConnected) return;
  const before = SettingsClient.get('VERSION');
  await SettingsClient.set('VERSION', ownVersion()).catch(console.error);
  if (before && before !== ownVersion()) return state.set({ modalVersionFailed: true });
  if (!(await AuthClient.checkVersion(appVersion))) state.set({ modalHasNewVersion: true });
}
