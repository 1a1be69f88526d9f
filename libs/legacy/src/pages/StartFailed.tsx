import { reloadApp } from '@mobile/platform';
import { NoticePage } from '../components/NoticePage';

/**
 * Takes the place of the whole app when it can't start, such as while the phone is offline and its code isn't loaded.
 */
export function StartFailed() {
  return (
    <NoticePage
      type="warning"
      title="Algo deu errado"
      subtitle="Verifique sua conexão e tente novamente. O que você salvou continua no aparelho."
      action="Tentar novamente"
      onAction={reloadApp}
    />
  );
}
