import { shortPersonName } from '@mobile/feature-kit';
import type { IStateTag } from '@mobile/ondra-br-common-components';
import { BRASILIA_TIME, formatDateOrEmpty } from '@mobile/platform';
import { XAlert, XBox, XCollapseCard, XText } from '@team_tovi/kelpa';
import { calculateFigures, type Figures } from '../figures/calculate-figures';
import { formatApproved, formatProposed } from '../figures/indicators';
import type { IMinimumStockRequest } from '../minimum-stock-request';
import { OTHER_MOTIVE } from '../motives';
import { RequestPage } from './RequestPage';

const STATUS_TAGS: Record<string, IStateTag> = {
  PENDING: { text: 'Aberto', state: 'warning' },
  COMPLETED: { text: 'Ajustado', state: 'success' },
};
/** Also for a cancelled request; its history says "Cancelado". */
const REJECTED: IStateTag = { text: 'Rejeitado', state: 'error' };

interface RequestViewProps {
  storeId: string;
  request: IMinimumStockRequest;
}

/** An existing request, with the answer of the central team. */
export function RequestView({ storeId, request }: RequestViewProps) {
  const figures = calculateFigures(request);
  const { reason, justification } = request;
  const isOpen = request.internal_status === 'PENDING';
  return (
    <RequestPage
      storeId={storeId}
      request={request}
      figures={figures}
      status={STATUS_TAGS[request.internal_status ?? ''] ?? REJECTED}
    >
      <XCollapseCard title="Histórico" defaultOpen>
        <XBox gap="m">
          {!isOpen && (
            <>
              <Signature label="Aprovador" name={request.user_closed} date={request.date_closed} />
              <Outcome request={request} figures={figures} />
            </>
          )}
          <Signature label="Solicitante" name={request.user_name} date={request.created_at} />
          <XAlert type="info" icon={false} title="Solicitação de Ajuste de Estoque">
            <div>Mínimo Sugerido: {formatProposed(request, figures)}</div>
            {(reason || justification) && (
              <div>{reason === OTHER_MOTIVE ? justification : reason}</div>
            )}
          </XAlert>
        </XBox>
      </XCollapseCard>
    </RequestPage>
  );
}

interface OutcomeProps {
  request: IMinimumStockRequest;
  figures: Figures;
}

/** What the central team has decided. */
function Outcome({ request, figures }: OutcomeProps) {
  switch (request.internal_status) {
    case 'COMPLETED':
      return (
        <XAlert type="success" icon={false} title="Aprovado">
          Mínimo Novo: {formatApproved(request, figures)}
        </XAlert>
      );
    case 'REJECTED':
      return (
        <XAlert type="error" icon={false} title="Rejeitado">
          {request.response_to_store}
        </XAlert>
      );
    default:
      return <XAlert type="info" icon={false} title="Cancelado" />;
  }
}

interface SignatureProps {
  label: string;
  name?: string;
  date?: string;
}

const Signature = ({ label, name, date }: SignatureProps) => (
  <XBox orientation="horizontal" horizontalAlign="between" gap="m">
    <XText color="dim">{label}</XText>
    <XText textAlign="right">
      {name && `${shortPersonName(name)} - ${formatDateOrEmpty(date, 'DD/MM/YY', BRASILIA_TIME)}`}
    </XText>
  </XBox>
);
