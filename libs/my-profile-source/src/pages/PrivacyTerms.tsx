import { type Decision, LegalPage } from '../components/LegalPage';
import { privacyPolicy } from '../legal/privacy-policy';

/** Every user accepts it before they can sign in. */
export default function PrivacyTerms(decision: Decision) {
  return <LegalPage title="Política de Privacidade" sections={privacyPolicy} {...decision} />;
}
