import {
  LoadFailed,
  useGoBack,
  useNavigation,
  VirtualList,
  withOverlay,
} from '@mobile/feature-kit';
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

  /** Nothing while the answer is still to come. */
  const [isLoaded, setIsLoaded] = useState<boolean>();

  async function load() {
    if (!userAD) return;
    setIsLoaded(undefined);
    setIsLoaded(await withOverlay('Buscando...', () => loadTickets(userAD, setListVeqs)));
  }
  const open = useEffectEvent(() => {
    // Coming back from a ticket finds the list as it was.
    if (!listVeqs.length) load();
  });
  useEffect(() => {
    if (userAD) open();
  }, [userAD]);

  return (
    <XPage>
      <XHeader title="Consulta VEQ" onBack={goBack} sticky>
        <SearchField onSearch={setTerm} />
      </XHeader>
      <XBody isFull={!found.length} skeleton={!listVeqs.length && isLoaded === undefined}>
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
        ) : isLoaded === false ? (
          <LoadFailed load={load} />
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
