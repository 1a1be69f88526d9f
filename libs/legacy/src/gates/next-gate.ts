export interface Flags {
  /** Onboarding is still due. */
  isFirstTime: boolean;
  useTerms: boolean;
  privacyTerms: boolean;
  /** The user only wants to look around. */
  guessScreen: boolean;
  authenticated: boolean;
}

export const ALL_OFF: Flags = {
  isFirstTime: false,
  useTerms: false,
  privacyTerms: false,
  guessScreen: false,
  authenticated: false,
};

export type Gate = 'onBoarding' | 'useTerms' | 'privacyTerms' | 'guest' | 'signIn';

/** The one screen that still stands between the user and the work; none opens the app. */
export function nextGate(flags: Flags): Gate | undefined {
  if (flags.isFirstTime) return 'onBoarding';
  if (!flags.useTerms) return 'useTerms';
  if (!flags.privacyTerms) return 'privacyTerms';
  if (flags.guessScreen) return 'guest';
  if (!flags.authenticated) return 'signIn';
  return undefined;
}
