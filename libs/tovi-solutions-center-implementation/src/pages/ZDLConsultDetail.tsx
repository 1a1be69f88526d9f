import {
  LoadFailed,
  notify,
  rememberPage,
  useFetch,
  useGoBack,
  useInitialRouteState,
  useNavigation,
} from '@mobile/feature-kit';
import { BRASILIA_TIME, formatDateOrEmpty } from '@mobile/platform';
import {
  XAccordion,
  XAlert,
  XBody,
  XBox,
  XCard,
  XEmptyState,
  XHeader,
  XPage,
  XText,
} from '@team_tovi/kelpa';
import { Detail, DetailPair, DetailWithIcon } from '../components/Detail';
import { HorizontalStepper } from '../components/HorizontalStepper';
import * as tickets from '../tickets/ticket-service';

/** Shown when the ticket has no phone number. */
const NO_PHONE = '0000000000';

const useTicket = (number?: number) =>
  useFetch({
    queryKey: ['ticket', number],
    enabled: number !== undefined,
    async queryFn({ readFrom, isBackground }) {
      const isStillHere = rememberPage();
      try {
        return await readFrom(tickets).getZDLTicketNumber(Number(number));
      } catch (error) {
        if (isStillHere() && !isBackground) notify('error', 'Erro ao buscar Tickets');
        throw error;
      }
    },
  });

/** A ticket at the support desk ("ZDL"): how far it has come, whom it is about, and where. Times are the stores'. */
export function ZDLConsultDetail() {
  const number = useInitialRouteState<number>();
  const { data: ticket, hasFailed, refetch } = useTicket(number);
  const goBack = useGoBack();
  const { push } = useNavigation();
  const skeleton = !ticket;

  return (
    <XPage>
      <XHeader
        title={ticket?.title}
        subtitle="Centro de Soluções"
        tags={[{ type: 'text', text: `Ticket Nº ${number ?? ''}` }]}
        onBack={goBack}
        skeleton={!ticket && !hasFailed && number !== undefined}
      />
      {number === undefined && <NoTicketOpen />}
      {hasFailed && (
        <XBody isFull>
          <LoadFailed onRetry={refetch} />
        </XBody>
      )}
      {number !== undefined && !hasFailed && (
        <XBody>
          <XBox gap="m">
            <XText weight="bold" skeleton={skeleton}>
              Estado Atual
            </XText>
            {ticket?.status && <HorizontalStepper status={ticket.status} />}
            {ticket?.subStatus && <XAlert type="info" title={`Sub estado · ${ticket.subStatus}`} />}
            <Detail label="Usuário afetado" value={ticket?.userAffectedName} skeleton={skeleton} />
            <DetailPair>
              <Detail
                label="Data"
                value={formatDateOrEmpty(ticket?.createdAt, 'DD/MM/YYYY', BRASILIA_TIME)}
                skeleton={skeleton}
              />
              <Detail
                label="Hora"
                value={formatDateOrEmpty(ticket?.createdAt, 'HH:MM', BRASILIA_TIME)}
                skeleton={skeleton}
              />
            </DetailPair>
            <DetailWithIcon
              icon="location-outline"
              label="Localização"
              value={ticket?.locationName}
              skeleton={skeleton}
            />
            {ticket && (
              <XAccordion closedTitle="Ver mais" openedTitle="Ver menos">
                <XBox gap="m">
                  <DetailWithIcon
                    icon="mail-outline"
                    align="start"
                    label="Email"
                    value={ticket.email}
                  />
                  <Detail label="Usuário informante" value={ticket.informedByName} />
                  <DetailPair>
                    <Detail label="Telefone" value={ticket.informedByPhone ?? NO_PHONE} />
                    <Detail label="Usuário do AD" value={ticket.informedByAd} />
                  </DetailPair>
                  <DetailWithIcon
                    icon="location-outline"
                    label="Unidade de negócio"
                    value={ticket.businessUnit}
                  />
                </XBox>
              </XAccordion>
            )}
            <XText weight="bold" skeleton={skeleton}>
              Atividades
            </XText>
            {ticket && (
              <XCard
                size="s"
                title="Descrição do ingresso"
                onClick={() => push('/solutions-center/detail/activities', ticket)}
              />
            )}
          </XBox>
        </XBody>
      )}
    </XPage>
  );
}

/** After a reload of the page, the browser has forgotten which ticket it showed. */
const NoTicketOpen = () => (
  <XBody isFull>
    <XEmptyState
      type="warning"
      centered
      title="Não foi possível carregar"
      subtitle="Volte e abra o ticket pela lista."
    />
  </XBody>
);
