import { XAlert, XButton } from '@team_tovi/kelpa';
import { downloadTutorial } from '../rules/download-tutorial';

export const DefaultStoreWarning = () => (
  <XAlert type="info">
    Você não possui uma loja principal cadastrada. Isso pode comprometer a execução de algumas
    tarefas pertinentes ao seu cargo. Favor abrir um VEQ
    <XButton
      icon="download-cloud-outline"
      type="solid"
      size="l"
      text="Baixar Tutorial"
      onClick={downloadTutorial}
    />
  </XAlert>
);
