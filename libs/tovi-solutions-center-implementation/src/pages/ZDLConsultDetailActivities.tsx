import { useGoBack, useInitialRouteState } from '@mobile/feature-kit';
import { XAccordion, XBody, XBox, XHeader, XPage, XText } from '@team_tovi/kelpa';
import { useMemo } from 'react';
import { Navigate } from 'react-router-dom';
import { Attachments } from '../components/Attachments';
import { CommentField } from '../components/CommentField';
import { useTicketPhoto } from '../components/use-ticket-photo';
import { VerticalStepper } from '../components/VerticalStepper';
import { WebViewComponent } from '../components/WebViewComponent';
import { useHook as useTickets } from '../contexts/tickets-context';
import { useComments } from '../contexts/use-comments';
import { isOver, translateStatus } from '../tickets/statuses';
import type { ITicketDetail } from '../tickets/ticket-records';
import { createTimelineStep } from '../tickets/timeline';

/** The page with the text and history of a ticket ("ZDL"), where the user can comment on it. */
export function ZDLConsultDetailActivities() {
  const ticket = useInitialRouteState<ITicketDetail>();
  // After a reload, no ticket is open.
  return ticket ? <Activities ticket={ticket} /> : <Navigate to="/solutions-center" replace />;
}

function Activities({ ticket: opened }: { ticket: ITicketDetail }) {
  const { userAD } = useTickets();
  const { ticket, events, ...comment } = useComments(opened);
  const steps = useMemo(() => events.map(createTimelineStep), [events]);
  // The group wants the page ready for a photo button, and has none yet.
  const { camera } = useTicketPhoto();
  const onBack = useGoBack();
  // `informedByAd` is misnamed: it has the login of the user whom the ticket is about. Only they can comment.
  const { ticketNumber, status, informedByAd: affectedUserAD } = ticket;
  // The desk may close the ticket while the user types. The field then stays, so that the text isn't lost.
  const isOpen = !isOver(status) || (comment.message !== '' && !isOver(opened.status));
  const isOwn = userAD && affectedUserAD && userAD.toLowerCase() === affectedUserAD.toLowerCase();

  if (camera) return camera;
  return (
    <XPage>
      <XHeader
        title="Descrição do Ingresso"
        onBack={onBack}
        tags={['Centro de Soluções', translateStatus(status)].map((text) => ({
          type: 'text',
          text,
        }))}
      />
      <XBody>
        <XBox gap="m">
          <XText weight="bold">Ticket Nº {ticketNumber}</XText>
          <XText weight="bold">Descrição do problema</XText>
          <WebViewComponent htmlContent={ticket.description} />
          {ticket.fields.length > 0 && (
            <XAccordion>
              <XBox gap="s">
                {ticket.fields.map(({ label, value }) => (
                  <div key={`${label} ${value}`}>
                    <XText fontSize={11} weight="bold">
                      {label}
                    </XText>
                    <XText fontSize={11}>{value}</XText>
                  </div>
                ))}
              </XBox>
            </XAccordion>
          )}
          {ticket.attachment.length > 0 && (
            <Attachments files={ticket.attachment} ticketNumber={ticketNumber} />
          )}
          <XText weight="bold">Atividades</XText>
          <VerticalStepper steppers={steps} />
        </XBox>
      </XBody>
      {isOwn && isOpen && <CommentField {...comment} />}
    </XPage>
  );
}
