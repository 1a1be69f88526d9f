import {
  type From,
  LoadFailed,
  useAnswer,
  useComplaint,
  useGoBack,
  useNavigation,
  useRenewal,
  VirtualList,
} from '@mobile/feature-kit';
import { VeqClient } from '@mobile/ondra-br-common-components';
import { XBody, XEmptyState, XHeader, XPage } from '@team_tovi/kelpa';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { SearchField } from '../components/SearchField';
import { TicketCard } from '../components/TicketCard';
import { useProfile } from '../contexts/use-profile';
import { findTickets, sortTickets } from '../tickets/ticket-list';

/** The user's tickets. Coming back from one of them finds the list as it was. */
function useTickets() {
  const { userAD: login = '', areRightsKnown, listVeqs, setListVeqs } = useProfile();
  const [isDue, setIsDue] = useState(listVeqs.length === 0);
  useRenewal(() => setIsDue(true));
  const ask = useCallback(
    async (from: From) => sortTickets(await from(VeqClient).getByUserAd(login)),
    [login],
  );
  const { answer, hasFailed, load } = useAnswer(isDue && login ? ask : undefined);
  useEffect(() => {
    if (answer) setListVeqs(answer);
  }, [answer, setListVeqs]);
  const tickets = answer ?? listVeqs;
  const isUnknown = !answer && !tickets.length;
  return {
    tickets,
    isMissing: isUnknown && hasFailed,
    isComing: isUnknown && !hasFailed && (login !== '' || !areRightsKnown),
    load,
  };
}

export function VEQConsult() {
  const { tickets, isMissing, isComing, load } = useTickets();
  const { push } = useNavigation();
  const goBack = useGoBack();
  const [term, setTerm] = useState('');
  const found = useMemo(() => findTickets(tickets, term), [tickets, term]);
  useComplaint(isMissing, 'Erro ao buscar VEQs');

  return (
    <XPage>
      <XHeader title="Consulta VEQ" onBack={goBack} sticky>
        <SearchField onSearch={setTerm} />
      </XHeader>
      <XBody isFull={!found.length} skeleton={isComing}>
        {found.length ? (
          <VirtualList
            items={found}
            view={term}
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
        ) : isMissing ? (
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
