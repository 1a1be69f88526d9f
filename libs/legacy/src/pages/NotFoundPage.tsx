import { NoticePage } from '../components/NoticePage';
import { useGoHome } from '../libs/use-go-home';

/** Shown for an address that belongs to no module. */
export function NotFoundPage() {
  return (
    <NoticePage
      type="not-found"
      title="Página não encontrada"
      subtitle="Este endereço não existe no aplicativo."
      action="Ir para o início"
      onAction={useGoHome()}
    />
  );
}
