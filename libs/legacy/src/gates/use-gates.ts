import { GoogleAnalytics, SettingsClient } from '@mobile/ondra-br-common-components';
import { useState } from 'react';
import { type Flags, nextGate } from './next-gate';

type Remembered = 'FIRST_TIME' | 'USE_TERMS' | 'PRIVACY_TERMS';

/**
 * Writes these settings one after the other. If the app ends in between, the next start continues where the user was.
 */
async function remember(...settings: [Remembered, boolean][]) {
  for (const [name, value] of settings) await SettingsClient.set(name, value);
}

/** The gate at which the user stands, and what its screen calls when they have answered. */
export function useGates(remembered: Flags) {
  const [flags, setFlags] = useState(remembered);
  const change = (changed: Partial<Flags>) => setFlags((held) => ({ ...held, ...changed }));

  return {
    gate: nextGate(flags),

    // The onboarding page has just stored that the user has seen it.
    onBoardingCompleted: () => change({ isFirstTime: SettingsClient.get('FIRST_TIME', false) }),

    approveUseTerms: async () => {
      await remember(['USE_TERMS', true]);
      change({ useTerms: true });
    },
    rejectUseTerms: async () => {
      await remember(['USE_TERMS', false], ['FIRST_TIME', true]);
      change({ isFirstTime: true, useTerms: false });
    },

    approvePrivacyTerms: async () => {
      await remember(['PRIVACY_TERMS', true]);
      change({ privacyTerms: true });
    },
    rejectPrivacyTerms: async () => {
      await remember(['PRIVACY_TERMS', false], ['USE_TERMS', false], ['FIRST_TIME', true]);
      change({ isFirstTime: true, useTerms: false, privacyTerms: false });
    },

    enterAsGuest: () => change({ guessScreen: true }),
    leaveGuestScreen: () => change({ guessScreen: false }),

    onAuthenticated: () => {
      // After an update the app asks people to sign in again. Somebody who has just signed in needn't.
      SettingsClient.remove('VERSION').catch(console.error);
      change({ authenticated: true });
      void GoogleAnalytics.setLogEvent('LOGIN_', 'CLICK');
    },
  };
}
