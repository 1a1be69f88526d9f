/** How far the user has come through the gates, the screens before the app opens. */
export interface GateState {
  /** The onboarding is still to come. */
  isFirstTime: boolean;
  /** The user has accepted the terms of use. */
  useTerms: boolean;
  /** The user has accepted the privacy policy. */
  privacyTerms: boolean;
  /** The user only looks around, as a guest. (The name means `guestScreen`.) */
  guessScreen: boolean;
  authenticated: boolean;
}

/** For a user whose state can't be read from the device: they begin with the terms of use. */
export const EMPTY_GATE_STATE: GateState = {
  isFirstTime: false,
  useTerms: false,
  privacyTerms: false,
  guessScreen: false,
  authenticated: false,
};

export type Gate = 'onBoarding' | 'useTerms' | 'privacyTerms' | 'guest' | 'signIn';

/** The gate at which the user stands; undefined when the app may open. */
export function nextGate(flags: GateState): Gate | undefined {
  if (flags.isFirstTime) return 'onBoarding';
  if (!flags.useTerms) return 'useTerms';
  if (!flags.privacyTerms) return 'privacyTerms';
  if (flags.guessScreen) return 'guest';
  if (!flags.authenticated) return 'signIn';
  return undefined;
}
