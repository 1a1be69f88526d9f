import { useGoBack } from '@mobile/feature-kit';
import { XHeader } from '@team_tovi/kelpa';
import { useProtocol } from '../contexts/ProtocolProvider';

export const ProtocolHeader = ({ subtitle }: { subtitle?: string }) => (
  <XHeader
    title="Protocolo de recebimento"
    subtitle={subtitle}
    tags={useProtocol().tags}
    onBack={useGoBack()}
  />
);
