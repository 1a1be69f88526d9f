import { useNavigation, VirtualList } from '@mobile/feature-kit';
import { XCard } from '@team_tovi/kelpa';
import { formatCardDate } from '../tickets/format-card-date';
import type { ITicketSummary } from '../tickets/ticket-records';

export function TicketRows({ tickets }: { tickets: ITicketSummary[] }) {
  const { push } = useNavigation();
  return (
    <VirtualList
      items={tickets}
      keyOf={({ ticketNumber, createdAt }) => `${ticketNumber} ${createdAt}`}
      estimatedHeight={92}
      gap={8}
      // A user who comes back finds the first tickets again, however far they had read.
      forgetsScrollPosition
      renderRow={({ title, ticketNumber, createdAt }) => (
        <XCard
          size="l"
          border="shadow"
          title={title ?? ''}
          description={`${formatCardDate(createdAt)} | #${ticketNumber ?? ''}`}
          onClick={() => push('/solutions-center/detail', ticketNumber)}
        />
      )}
    />
  );
}
