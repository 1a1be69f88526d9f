import { LoadFailed } from '@mobile/feature-kit';
import { XEmptyState } from '@team_tovi/kelpa';
import { useHook as useTickets } from '../contexts/tickets-context';
import type { TicketSearch } from '../contexts/use-ticket-search';

interface NoTicketsProps {
  search: TicketSearch;
  /** The days in the date field. */
  period?: Date[];
}

/** Says why no tickets are shown. */
export function NoTickets({ search, period }: NoTicketsProps) {
  const { listZdl: tickets, hasFailed, loadByData: loadTickets } = useTickets();
  if (search.hasFailed) return <LoadFailed onRetry={search.retry} />;
  if (search.isNotFound) {
    return (
      <XEmptyState
        type="warning"
        centered
        title="Nenhum resultado encontrado"
        subtitle="Você poder gerar outra pesquisa novamente"
      />
    );
  }
  if (!tickets)
    return hasFailed && <LoadFailed onRetry={() => void loadTickets(period)} retriesOnceOnline />;
  return (
    <XEmptyState
      type="up-to-date"
      centered
      title="Tudo em ordem!"
      subtitle="Iniciar uma solicitação"
    />
  );
}
