import { type Decision, LegalPage } from '../components/LegalPage';
import { privacyPolicy } from '../legal/privacy-policy';

export default function PrivacyTerms(decision: Decision) {
  return <LegalPage title="Política de Privacidade" sections={privacyPolicy} {...decision} />;
}
