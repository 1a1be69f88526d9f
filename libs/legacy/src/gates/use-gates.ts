import { GoogleAnalytics, SettingsClient } from '@mobile/ondra-br-common-components';
import { Api } from '@team_tovi/kelpa';
import { useState } from 'react';
import { type GateState, nextGate } from './next-gate';

const NO_ACCESS = 'Sua conta ainda não tem acesso ao app. Peça a liberação ao seu gestor.';

type GateSetting = 'FIRST_TIME' | 'USE_TERMS' | 'PRIVACY_TERMS';

/** One after the other: if the app ends in between, the next start continues where the user was. */
async function storeSettings(...settings: [GateSetting, boolean][]) {
  for (const [name, value] of settings) await SettingsClient.set(name, value);
}

/** The gate at which the user stands, and what its screen calls. A refusal leads back to the onboarding. */
export function useGates(storedState: GateState) {
  const [state, setState] = useState(storedState);
  const change = (changes: Partial<GateState>) => setState((before) => ({ ...before, ...changes }));

  return {
    gate: nextGate(state),

    // The onboarding page has just stored that the user has seen it.
    onBoardingCompleted: () => change({ isFirstTime: SettingsClient.get('FIRST_TIME', false) }),

    approveUseTerms: async () => {
      await storeSettings(['USE_TERMS', true]);
      change({ useTerms: true });
    },
    rejectUseTerms: async () => {
      await storeSettings(['USE_TERMS', false], ['FIRST_TIME', true]);
      change({ isFirstTime: true, useTerms: false });
    },

    approvePrivacyTerms: async () => {
      await storeSettings(['PRIVACY_TERMS', true]);
      change({ privacyTerms: true });
    },
    rejectPrivacyTerms: async () => {
      await storeSettings(['PRIVACY_TERMS', false], ['USE_TERMS', false], ['FIRST_TIME', true]);
      change({ isFirstTime: true, useTerms: false, privacyTerms: false });
    },

    lookAroundAsGuest: () => change({ guessScreen: true }),
    leaveGuestScreen: () => change({ guessScreen: false }),

    onAuthenticated: (needRegistration: boolean) => {
      // The app offers no registration.
      if (needRegistration) return Api.snackbar.error({ text: NO_ACCESS, closable: true });
      // If the app finds an older version here, it asks people to sign in again. They have just done so.
      SettingsClient.remove('VERSION').catch(console.error);
      change({ authenticated: true });
      void GoogleAnalytics.setLogEvent('LOGIN_', 'CLICK'); // the underscore is part of the name
    },
  };
}
