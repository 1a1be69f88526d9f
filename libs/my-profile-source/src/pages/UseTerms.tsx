import { XPage } from '@team_tovi/kelpa';
import { useEffect, useState } from 'react';
import { type Decision, LegalPage } from '../components/LegalPage';
import { termsOfUse } from '../legal/terms-of-use';

/** The page stays empty at first: an app may show it before it knows whether the user has to see it. */
const DELAY_MS = 100;

/** Every user accepts them before they can sign in. */
export default function UseTerms(decision: Decision) {
  const [show, setShow] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setShow(true), DELAY_MS);
    return () => clearTimeout(timer);
  }, []);

  if (!show) return <XPage />;
  return (
    <LegalPage
      title="Termos de Uso"
      subtitle="Última atualização 01/06/2023"
      sections={termsOfUse}
      {...decision}
    />
  );
}
