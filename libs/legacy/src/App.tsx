import checklist from '@mobile/checklist-source';
import profile from '@mobile/my-profile-source';
import { holdTexts, platformName } from '@mobile/platform';
import { setLocale } from '@team_tovi/core';
import { type ReactElement, useEffect } from 'react';
import { FreshScreen } from './components/FreshScreen';
import { getStorageClientData } from './gates/get-storage-client-data';
import type { Flags, Gate } from './gates/next-gate';
import { useGates } from './gates/use-gates';
import { OnBoardingPage } from './pages/OnBoardingPage';
import { SignInPage } from './pages/SignInPage';
import { SignedInFrame } from './SignedInFrame';

setLocale('br');

const { UseTerms, PrivacyTerms, GuestScreen } = profile;

/** Leads the user through the gates, one screen at a time, into the app. */
function App({ remembered }: { remembered: Flags }) {
  const { gate, ...on } = useGates(remembered);

  const isOutside = gate !== undefined;
  // Whoever stands at one gate comes to the next: on a slow line too, it opens at once.
  useEffect(() => {
    if (isOutside) for (const screen of [UseTerms, PrivacyTerms, GuestScreen]) screen.preload();
  }, [isOutside]);

  if (!gate) return <SignedInFrame />;
  const screens: Record<Gate, ReactElement> = {
    onBoarding: <OnBoardingPage onBoardingCompleted={on.onBoardingCompleted} />,
    useTerms: <UseTerms onApprove={on.approveUseTerms} onReject={on.rejectUseTerms} />,
    privacyTerms: (
      <PrivacyTerms onApprove={on.approvePrivacyTerms} onReject={on.rejectPrivacyTerms} />
    ),
    guest: <GuestScreen onBack={on.leaveGuestScreen} />,
    signIn: <SignInPage onAuthenticated={on.onAuthenticated} onClickGuest={on.enterAsGuest} />,
  };
  return <FreshScreen key={gate}>{screens[gate]}</FreshScreen>;
}

/**
 * Android's web view may delete all databases while the app runs, also with nobody signed in. It first looks for room
 * after five minutes.
 */
function holdStored(): void {
  checklist.holdUnsent().catch(console.error);
  holdTexts().catch(console.error);
}

/** The device's memory decides what is drawn first: nothing is before it has been read. */
export async function start() {
  // By then the start is over.
  if (platformName() === 'android') setTimeout(holdStored, 60_000);
  const remembered = await getStorageClientData();
  return { default: () => <App remembered={remembered} /> };
}
