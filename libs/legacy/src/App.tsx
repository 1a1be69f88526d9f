import profile from '@mobile/my-profile-source';
import { setLocale } from '@team_tovi/core';
import { useGates } from './gates/use-gates';
import { OnBoardingPage } from './pages/OnBoardingPage';
import { SignInPage } from './pages/SignInPage';
import { SignedInFrame } from './SignedInFrame';

setLocale('br');

/** Leads the user through the gates, one screen at a time, into the app. */
export default function App() {
  const gates = useGates();
  if (!gates.isReady) return null;

  switch (gates.gate) {
    case 'onBoarding':
      return <OnBoardingPage onBoardingCompleted={gates.onBoardingCompleted} />;
    case 'useTerms':
      return <profile.UseTerms onApprove={gates.approveUseTerms} onReject={gates.rejectUseTerms} />;
    case 'privacyTerms':
      return (
        <profile.PrivacyTerms
          onApprove={gates.approvePrivacyTerms}
          onReject={gates.rejectPrivacyTerms}
        />
      );
    case 'guest':
      return <profile.GuestScreen onBack={gates.leaveGuestScreen} />;
    case 'signIn':
      return (
        <SignInPage onAuthenticated={gates.onAuthenticated} onClickGuest={gates.enterAsGuest} />
      );
    default:
      return <SignedInFrame />;
  }
}
