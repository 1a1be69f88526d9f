import { startAnew } from '@mobile/platform';
import { NoticePage } from '../components/NoticePage';

export function StartFailed() {
  return (
    <NoticePage
      type="warning"
      title="Algo deu errado"
      subtitle="Verifique sua conexão e tente novamente. O que você salvou continua no aparelho."
      action="Tentar novamente"
      onAction={startAnew}
    />
  );
}
