import { LabelledValue } from '@mobile/feature-kit';
import { capitalize, type IDonnationSummary } from '@mobile/ondra-br-common-components';
import { parseDay } from '@mobile/platform';
import { XBox, XCard, XTag } from '@team_tovi/kelpa';
import dayjs from 'dayjs';
import { getStatusColor } from '../donation/status-color';

/** In the device's time zone; empty if unreadable. */
const issueDay = (createdAt: string): string =>
  parseDay(createdAt) ? dayjs(createdAt).format('DD/MM/YYYY') : '';

export const DonationCard = ({ donation }: { donation: IDonnationSummary }) => (
  <XCard>
    <XBox gap="s">
      {donation.status_name && (
        <XTag
          style={{ alignSelf: 'start' }}
          text={donation.status_name}
          color={getStatusColor(donation.status_name)}
        />
      )}
      <LabelledValue bold label="Número da Venda">
        {donation.idVdaAssist}
      </LabelledValue>
      <LabelledValue bold label="Nota Fiscal">
        {donation.nfe || '-'}
      </LabelledValue>
      <LabelledValue bold label="Data de Emissão">
        {issueDay(donation.created_at)}
      </LabelledValue>
      <LabelledValue bold label="Beneficiário">
        {capitalize(donation.beneficiary)}
      </LabelledValue>
    </XBox>
  </XCard>
);
