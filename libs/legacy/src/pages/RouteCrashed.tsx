import { NoticePage } from '../components/NoticePage';
import { useGoHome } from '../libs/use-go-home';

/** Takes the place of a module's page after an error while drawing it. */
export function RouteCrashed() {
  return (
    <NoticePage
      type="warning"
      title="Esta tela parou de funcionar"
      subtitle="O que você salvou continua no aparelho. Volte ao início e abra a tela de novo."
      action="Ir para o início"
      onAction={useGoHome()}
    />
  );
}
