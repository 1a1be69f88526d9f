import { expect, test } from 'vitest';
import { ALL_OFF, type Flags, nextGate } from './next-gate';

const accepted = { useTerms: true, privacyTerms: true };

test.each<[string, Partial<Flags>, string | undefined]>([
  ['onboarding comes before all else', { ...accepted, isFirstTime: true }, 'onBoarding'],
  ['a session opens nothing before the terms', { authenticated: true }, 'useTerms'],
  ['the privacy policy is asked for by itself', { useTerms: true }, 'privacyTerms'],
  ['guests too accept both documents', { guessScreen: true, useTerms: true }, 'privacyTerms'],
  ['a guest looks around', { ...accepted, guessScreen: true }, 'guest'],
  ['the rest signs in', accepted, 'signIn'],
  ['and works', { ...accepted, authenticated: true }, undefined],
])('%s', (_, flags, gate) => {
  expect(nextGate({ ...ALL_OFF, ...flags })).toBe(gate);
});
