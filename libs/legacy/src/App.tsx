import profile from '@mobile/my-profile-source';
import { setLocale } from '@team_tovi/core';
import { useEffect } from 'react';
import { useGates } from './gates/use-gates';
import { OnBoardingPage } from './pages/OnBoardingPage';
import { SignInPage } from './pages/SignInPage';
import { SignedInFrame } from './SignedInFrame';

setLocale('br');

const { UseTerms, PrivacyTerms, GuestScreen } = profile;

/** Leads the user through the gates, one screen at a time, into the app. */
export default function App() {
  const gates = useGates();
  const isOutside = gates.gate !== undefined;
  // Whoever stands at one gate comes to the next: on a slow line too, it opens at once.
  useEffect(() => {
    if (isOutside) for (const screen of [UseTerms, PrivacyTerms, GuestScreen]) screen.preload();
  }, [isOutside]);
  if (!gates.isReady) return null;

  switch (gates.gate) {
    case 'onBoarding':
      return <OnBoardingPage onBoardingCompleted={gates.onBoardingCompleted} />;
    case 'useTerms':
      return <UseTerms onApprove={gates.approveUseTerms} onReject={gates.rejectUseTerms} />;
    case 'privacyTerms':
      return (
        <PrivacyTerms onApprove={gates.approvePrivacyTerms} onReject={gates.rejectPrivacyTerms} />
      );
    case 'guest':
      return <GuestScreen onBack={gates.leaveGuestScreen} />;
    case 'signIn':
      return (
        <SignInPage onAuthenticated={gates.onAuthenticated} onClickGuest={gates.enterAsGuest} />
      );
    default:
      return <SignedInFrame />;
  }
}
