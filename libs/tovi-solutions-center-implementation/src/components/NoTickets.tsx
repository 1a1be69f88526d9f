import { LoadFailed } from '@mobile/feature-kit';
import { XEmptyState } from '@team_tovi/kelpa';
import { useHook as useTickets } from '../contexts/tickets-context';

/** Says why no tickets are shown. @param isNotFound not even the service knows the number that the user searched for */
export function NoTickets({ isNotFound }: { isNotFound: boolean }) {
  const { listZdl: tickets, hasFailed, loadByData: loadTickets } = useTickets();
  if (isNotFound) {
    return (
      <XEmptyState
        type="warning"
        centered
        title="Nenhum resultado encontrado"
        subtitle="Você poder gerar outra pesquisa novamente"
      />
    );
  }
  if (!tickets) return hasFailed && <LoadFailed onRetry={() => void loadTickets()} />;
  return (
    <XEmptyState
      type="up-to-date"
      centered
      title="Tudo em ordem!"
      subtitle="Iniciar uma solicitação"
    />
  );
}
