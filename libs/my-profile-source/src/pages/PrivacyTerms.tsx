import { type Decision, LegalPage } from '../components/LegalPage';
import { privacyPolicy } from '../legal/privacy-policy';

/** The privacy policy, which every user accepts before they can sign in. */
export default function PrivacyTerms(decision: Decision) {
  return <LegalPage title="Política de Privacidade" sections={privacyPolicy} {...decision} />;
}
