import { expect, test } from 'vitest';
import { EMPTY_GATE_STATE, type GateState, nextGate } from './next-gate';

const accepted = { useTerms: true, privacyTerms: true };

test.each<[string, Partial<GateState>, string | undefined]>([
  ['onboarding comes before all else', { ...accepted, isFirstTime: true }, 'onBoarding'],
  ['a session opens nothing before the terms', { authenticated: true }, 'useTerms'],
  ['the privacy policy is asked for by itself', { useTerms: true }, 'privacyTerms'],
  ['guests too accept both documents', { guessScreen: true, useTerms: true }, 'privacyTerms'],
  ['a guest who has accepted both looks around', { ...accepted, guessScreen: true }, 'guest'],
  ['any other user who has accepted both signs in', accepted, 'signIn'],
  ['the app opens for a user who has signed in', { ...accepted, authenticated: true }, undefined],
])('%s', (_, flags, gate) => {
  expect(nextGate({ ...EMPTY_GATE_STATE, ...flags })).toBe(gate);
});
