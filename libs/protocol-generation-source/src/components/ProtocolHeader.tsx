import { useGoBack } from '@mobile/feature-kit';
import { XHeader } from '@team_tovi/kelpa';
import { useProtocol } from '../contexts/ProtocolProvider';

/** The header that all pages of this tool share. */
export const ProtocolHeader = ({ subtitle }: { subtitle?: string }) => (
  <XHeader
    title="Protocolo de recebimento"
    subtitle={subtitle}
    tags={useProtocol().tags}
    onBack={useGoBack()}
  />
);
