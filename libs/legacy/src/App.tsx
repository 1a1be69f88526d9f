import profile from '@mobile/my-profile-source';
import { setLocale } from '@team_tovi/core';
import { type ReactElement, useEffect } from 'react';
import { FreshScreen } from './components/FreshScreen';
import type { Gate } from './gates/next-gate';
import { useGates } from './gates/use-gates';
import { OnBoardingPage } from './pages/OnBoardingPage';
import { SignInPage } from './pages/SignInPage';
import { SignedInFrame } from './SignedInFrame';

setLocale('br');

const { UseTerms, PrivacyTerms, GuestScreen } = profile;

/** Leads the user through the gates, one screen at a time, into the app. */
export default function App() {
  const { isReady, gate, ...on } = useGates();

  const isOutside = gate !== undefined;
  // Whoever stands at one gate comes to the next: on a slow line too, it opens at once.
  useEffect(() => {
    if (isOutside) for (const screen of [UseTerms, PrivacyTerms, GuestScreen]) screen.preload();
  }, [isOutside]);

  if (!isReady) return null;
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
