import { XBody, XBox, XButton, XCard, XPage, XText } from '@team_tovi/kelpa';
import { ProtocolHeader } from '../components/ProtocolHeader';
import { useProtocol } from '../contexts/ProtocolProvider';

/** Begins with a scan. In a browser, which can't scan, the button leads to the manual form. */
export const Home = () => (
  <XPage>
    <ProtocolHeader />
    <XBody>
      <XCard border="shadow">
        <XBox gap="l">
          <XText weight="bold" textAlign="center">
            Digitalize a chave para inicia o protocolo de recepção
          </XText>
          <XButton
            text="Escanear"
            size="l"
            icon="scan-outline"
            onClick={useProtocol().handleScan}
          />
        </XBox>
      </XCard>
    </XBody>
  </XPage>
);
