import checklist from '@mobile/checklist-source';
import profile from '@mobile/my-profile-source';
import { mirrorLargeTexts, platformName } from '@mobile/platform';
import { setLocale } from '@team_tovi/core';
import { type ReactElement, useEffect } from 'react';
import { getStorageClientData } from './gates/get-storage-client-data';
import type { Gate, GateState } from './gates/next-gate';
import { useGates } from './gates/use-gates';
import { OnBoardingPage } from './pages/OnBoardingPage';
import { SignInPage } from './pages/SignInPage';
import { SignedInFrame } from './SignedInFrame';

setLocale('br');

const { UseTerms, PrivacyTerms, GuestScreen } = profile;

/** Leads the user through the gates into the app. Gates are the screens before it: welcome, terms and sign-in. */
function App({ storedState }: { storedState: GateState }) {
  const { gate, ...handlers } = useGates(storedState);

  const isAtGate = gate !== undefined;
  // So that the next gates open at once on a slow connection, too.
  useEffect(() => {
    if (isAtGate) for (const screen of [UseTerms, PrivacyTerms, GuestScreen]) screen.preload();
  }, [isAtGate]);

  if (!gate) return <SignedInFrame />;
  const screens: Record<Gate, ReactElement> = {
    onBoarding: <OnBoardingPage onBoardingCompleted={handlers.onBoardingCompleted} />,
    useTerms: <UseTerms onApprove={handlers.approveUseTerms} onReject={handlers.rejectUseTerms} />,
    privacyTerms: (
      <PrivacyTerms
        onApprove={handlers.approvePrivacyTerms}
        onReject={handlers.rejectPrivacyTerms}
      />
    ),
    guest: <GuestScreen onBack={handlers.leaveGuestScreen} />,
    signIn: (
      <SignInPage
        onAuthenticated={handlers.onAuthenticated}
        onClickGuest={handlers.lookAroundAsGuest}
      />
    ),
  };
  return screens[gate];
}

/** Android's web view may delete all databases while the app runs, also with nobody signed in. */
function keepInMemory(): void {
  checklist.holdUnsent().catch(console.error);
  mirrorLargeTexts().catch(console.error);
}

/** Reads what the device remembers of the user, and gives the app that begins there. */
export async function start() {
  // Late enough not to slow down the start, and early enough: Android first looks for room after five minutes.
  if (platformName() === 'android') setTimeout(keepInMemory, 60_000);
  const remembered = await getStorageClientData();
  return { default: () => <App storedState={remembered} /> };
}
