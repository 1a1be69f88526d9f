import { useGoBack, useNavigation, VirtualList, withOverlay } from '@mobile/feature-kit';
import { XBody, XEmptyState, XHeader, XPage } from '@team_tovi/kelpa';
import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { SearchField } from '../components/SearchField';
import { TicketCard } from '../components/TicketCard';
import { useProfile } from '../contexts/use-profile';
import { loadTickets } from '../tickets/load-tickets';
import { findTickets } from '../tickets/ticket-list';

export function VEQConsult() {
  const { userAD, listVeqs, setListVeqs } = useProfile();
  const { push } = useNavigation();
  const goBack = useGoBack();
  const [term, setTerm] = useState('');
  const found = useMemo(() => findTickets(listVeqs, term), [listVeqs, term]);

  // Coming back from a ticket finds the list as it was.
  const load = useEffectEvent((login: string) => {
    if (!listVeqs.length) withOverlay('Buscando...', () => loadTickets(login, setListVeqs));
  });
  useEffect(() => {
    if (userAD) load(userAD);
  }, [userAD]);

  return (
    <XPage>
      <XHeader title="Consulta VEQ" onBack={goBack} sticky>
        <SearchField onSearch={setTerm} />
      </XHeader>
      <XBody isFull={!found.length}>
        {found.length ? (
          <VirtualList
            items={found}
            keyOf={({ ConsultaVEQ: { solicitacao, numTicket } }) => `${solicitacao} ${numTicket}`}
            estimate={210}
            gap={12}
            row={({ ConsultaVEQ }) => (
              <TicketCard
                ticket={ConsultaVEQ}
                onOpen={() => push('/my-profile/veq/consult/detail', ConsultaVEQ)}
              />
            )}
          />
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
