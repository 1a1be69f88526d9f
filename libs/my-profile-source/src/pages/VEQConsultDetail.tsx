import { LabelledValue, useGoBack, useInitialRouteState } from '@mobile/feature-kit';
import { capitalize, type IVeq } from '@mobile/ondra-br-common-components';
import { XBody, XBox, XCard, XCollapseCard, XHeader, XPage } from '@team_tovi/kelpa';
import { TicketHistory } from '../components/TicketHistory';
import { useTickets } from '../contexts/use-tickets';
import { getStatus, STATUS_COLORS, statusText } from '../tickets/get-status';
import { openingDate } from '../tickets/opening-date';
import { parseHistoryAuthor } from '../tickets/parse-history-author';
import { findTicket } from '../tickets/ticket-list';

/** One ticket for a request ("VEQ"), handed over by the list. Tickets are only loaded here once they have grown old. */
export function VEQConsultDetail() {
  const goBack = useGoBack();
  const handed = useInitialRouteState<IVeq>();
  const { tickets } = useTickets({ loadsIfNoneYet: false });
  const ticket: Partial<IVeq> = (handed && findTicket(tickets, handed)) ?? handed ?? {};
  const history = ticket.historico ?? [];
  /** One of four, for the tag. The card has the ticket system's own words. */
  const statusGroup = getStatus(ticket.status);
  // The oldest entry is the opening of the ticket.
  const { user } = parseHistoryAuthor(history.at(-1)?.Origem);

  return (
    <XPage>
      <XHeader
        title={`VEQ - ${ticket.numTicket ?? ''}`}
        subtitle={ticket.aplicacao}
        onBack={goBack}
        tags={[{ text: statusGroup, type: 'text', color: STATUS_COLORS[statusGroup] }]}
      />
      <XBody>
        <XBox gap="m">
          <XCard border="shadow">
            <XBox gap="m">
              <LabelledValue label="Criado em">{openingDate(ticket.dtAbertura)}</LabelledValue>
              <LabelledValue label="Status">{statusText(ticket.status)}</LabelledValue>
              <LabelledValue label="Criado por">{capitalize(user) || '-'}</LabelledValue>
              <LabelledValue label="Aprovador">
                {capitalize(ticket.nomeAprovador) || '-'}
              </LabelledValue>
              <LabelledValue label="Resolutor">
                {capitalize(ticket.nomeDestino) || '-'}
              </LabelledValue>
              <LabelledValue label="Inf. Adicional">
                {ticket.informacaoAdicional ?? '-'}
              </LabelledValue>
            </XBox>
          </XCard>
          <XCollapseCard title="Histórico">
            <TicketHistory history={history} />
          </XCollapseCard>
        </XBox>
      </XBody>
    </XPage>
  );
}
