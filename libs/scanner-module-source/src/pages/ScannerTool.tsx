import { notify } from '@mobile/feature-kit';
import { barcodeScanner, camera, isNativePhone } from '@mobile/platform';
import { XButton, XFooter, XHeader, XPage } from '@team_tovi/kelpa';
import { useEffect, useEffectEvent } from 'react';
import { ScannerToolErrorModal } from '../components/ScannerToolErrorModal';
import { TYPING_PAGE, useScanner } from '../contexts/use-scanner';
import { useHandOver } from '../hand-over/use-hand-over';
import './ScannerTool.css';

const UNREADABLE = {
  title: 'Código inválido',
  description: 'Não foi possível encontrar um código válido. Tente novamente.',
};

/** The camera reads the code, its picture showing through the page. */
export function ScannerTool() {
  const { state: request, goBack, goToOrBack } = useScanner();
  const { handOver, failure, setFailure } = useHandOver();

  async function read() {
    if (!isNativePhone()) return;
    if (!(await barcodeScanner.hasPermission()) && !(await camera.askPermission())) return;
    const type = request?.typeToScan;
    if (!type) {
      notify('error', 'Tipo de código de barras inválido');
      goBack();
      return;
    }
    const code = await barcodeScanner.read(type === 'nfe' ? ['CODE_128'] : undefined);
    if (code) await handOver(code, type);
    else setFailure({ error: UNREADABLE });
  }

  const start = useEffectEvent(read);
  useEffect(() => {
    start();
    return () => void barcodeScanner.stop();
  }, []);

  function readAgain() {
    setFailure(undefined);
    read();
  }

  function type() {
    barcodeScanner.stop();
    goToOrBack(request?.routeToManualInput ?? TYPING_PAGE);
  }

  function leave() {
    barcodeScanner.stop();
    goBack();
  }

  return (
    <div className="tool-scanner-code">
      <XPage background="transparent">
        <XHeader title="Posicione o código dentro do quadro para escanear" onBack={leave} />
        <div className="scanner-upspace" />
        <div className="scanner-zone-container">
          <div className="scanner-zone" />
        </div>
        <div className="scanner-downspace" />
        {request?.canManualInput && (
          <XFooter>
            <XButton type="outline" size="xl" text="Digite o código manualmente" onClick={type} />
          </XFooter>
        )}
        <ScannerToolErrorModal
          showModalError={failure !== undefined}
          errorMsg={failure?.error}
          onCloseModalErrorHandler={readAgain}
        />
      </XPage>
    </div>
  );
}
