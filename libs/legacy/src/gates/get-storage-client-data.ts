import { GoogleAnalytics, SettingsClient } from '@mobile/ondra-br-common-components';
import { persistedStoresReady } from '@mobile/platform';
import { AuthenticationClient } from '@team_tovi/core';
import { PushInit, renewPushToken } from '../libs/push';
import { EMPTY_GATE_STATE, type GateState } from './next-gate';
import { switchOnModules } from './switch-on-modules';

/** The first thing at a start: reads from the device how far the user has come through the gates. */
export async function getStorageClientData(): Promise<GateState> {
  PushInit().catch(console.error);
  try {
    await Promise.all([AuthenticationClient.boot(), persistedStoresReady()]);
    if (import.meta.env.MODE === 'sandbox') await switchOnModules();
    const flags = {
      ...EMPTY_GATE_STATE,
      isFirstTime: SettingsClient.get('FIRST_TIME', true),
      privacyTerms: SettingsClient.get('PRIVACY_TERMS', false),
      useTerms: SettingsClient.get('USE_TERMS', false),
      authenticated: AuthenticationClient.isAuthenticated(),
    };
    // The phone's token for notifications may have changed.
    if (flags.authenticated) renewPushToken().catch(console.error);
    void GoogleAnalytics.setLogEvent('OPEN_ONDRA', 'VIEW');
    return flags;
  } catch (error) {
    console.error(error);
    return EMPTY_GATE_STATE;
  }
}
