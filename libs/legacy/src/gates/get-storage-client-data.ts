import { AuthClient, GoogleAnalytics, SettingsClient } from '@mobile/ondra-br-common-components';
import { storesReady } from '@mobile/platform';
import { AuthenticationClient } from '@team_tovi/core';
import { PushInit, PushRenew } from '../libs/push';
import { ALL_OFF, type Flags } from './next-gate';
import { switchOn } from './switch-on';

/** An app that ended in the middle of a sign-in finds a session, but neither tokens nor anybody's record. */
const isCutShort = () => !AuthClient.get('ACCESS_TOKEN') && !SettingsClient.get('USER_DETAIL');

/** The app's start: what the device remembers of the user decides which screen comes first. */
export async function getStorageClientData(): Promise<Flags> {
  PushInit().catch(console.error);
  try {
    await Promise.all([AuthenticationClient.boot(), storesReady()]);
    switchOn(SettingsClient.get('MODULES_ON', []));
    const flags = {
      ...ALL_OFF,
      isFirstTime: SettingsClient.get('FIRST_TIME', true),
      privacyTerms: SettingsClient.get('PRIVACY_TERMS', false),
      useTerms: SettingsClient.get('USE_TERMS', false),
      authenticated: AuthenticationClient.isAuthenticated() && !isCutShort(),
    };
    if (flags.authenticated) PushRenew().catch(console.error);
    void GoogleAnalytics.setLogEvent('OPEN_ONDRA', 'VIEW');
    return flags;
  } catch (error) {
    console.error(error);
    return ALL_OFF;
  }
}
