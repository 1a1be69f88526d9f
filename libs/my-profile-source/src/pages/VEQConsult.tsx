import {
  LoadFailed,
  useErrorNotice,
  useGoBack,
  useNavigation,
  VirtualList,
} from '@mobile/feature-kit';
import { XBody, XEmptyState, XHeader, XPage } from '@team_tovi/kelpa';
import { useMemo, useState } from 'react';
import { SearchField } from '../components/SearchField';
import { TicketCard } from '../components/TicketCard';
import { useTickets } from '../contexts/use-tickets';
import { findTickets } from '../tickets/ticket-list';

/** The user's tickets for requests within the group, which calls them VEQs. */
export function VEQConsult() {
  const { tickets, isMissing, isLoading, refetch } = useTickets({ loadsIfNoneYet: true });
  const { push } = useNavigation();
  const goBack = useGoBack();
  const [term, setTerm] = useState('');
  const found = useMemo(() => findTickets(tickets, term), [tickets, term]);
  useErrorNotice(isMissing, 'Erro ao buscar VEQs');

  return (
    <XPage>
      <XHeader title="Consulta VEQ" onBack={goBack} sticky>
        <SearchField value={term} onChange={setTerm} />
      </XHeader>
      <XBody isFull={!found.length} skeleton={isLoading}>
        {found.length ? (
          <VirtualList
            items={found}
            scrollResetKey={term}
            keyOf={({ ConsultaVEQ: { solicitacao, numTicket } }) => `${solicitacao} ${numTicket}`}
            estimatedHeight={210}
            gap={12}
            renderRow={({ ConsultaVEQ }) => (
              <TicketCard
                ticket={ConsultaVEQ}
                onOpen={() => push('/my-profile/veq/consult/detail', ConsultaVEQ)}
              />
            )}
          />
        ) : isMissing ? (
          <LoadFailed onRetry={refetch} />
        ) : (
          <XEmptyState
            type={term ? 'not-found' : 'up-to-date'}
            centered
            title="Nenhum VEQ encontrado"
            subtitle={term ? 'O termo pesquisado não encontrou nenhum resultado' : 'Tudo em ordem'}
          />
        )}
      </XBody>
    </XPage>
  );
}
