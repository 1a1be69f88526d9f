import { LabelledValue } from '@mobile/feature-kit';
import { capitalize, type IDonnationSummary } from '@mobile/ondra-br-common-components';
import { XBox, XCard, XTag } from '@team_tovi/kelpa';
import { issueDay } from '../donation/donation-texts';
import { getStatusColor } from '../donation/status-color';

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
