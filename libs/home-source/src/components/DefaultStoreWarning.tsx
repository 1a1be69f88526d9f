import { XAlert, XButton } from '@team_tovi/kelpa';
import { useState } from 'react';
import { downloadTutorial } from '../rules/download-tutorial';

/** Tells users without a store of their own how to ask for one: by a ticket in the group's ticket service (VEQ). */
export function DefaultStoreWarning() {
  const [isLoading, setLoading] = useState(false);
  const download = () => {
    setLoading(true);
    void downloadTutorial().finally(() => setLoading(false));
  };
  return (
    <XAlert type="info">
      Você não possui uma loja principal cadastrada. Isso pode comprometer a execução de algumas
      tarefas pertinentes ao seu cargo. Favor abrir um VEQ
      <XButton
        icon="download-cloud-outline"
        type="solid"
        size="l"
        text={isLoading ? 'Baixando...' : 'Baixar Tutorial'}
        loading={isLoading}
        onClick={download}
      />
    </XAlert>
  );
}
