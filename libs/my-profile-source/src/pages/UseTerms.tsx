import { XPage } from '@team_tovi/kelpa';
import { useEffect, useState } from 'react';
import { type Decision, LegalPage } from '../components/LegalPage';
import { termsOfUse } from '../legal/terms-of-use';

const DELAY = 100;

export default function UseTerms(decision: Decision) {
  const [show, setShow] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setShow(true), DELAY);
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
