import { notify } from '@mobile/feature-kit';
import { barcodeScanner, camera, isNativePhone } from '@mobile/platform';
import { XButton, XFooter, XHeader, XPage } from '@team_tovi/kelpa';
import { useEffect, useEffectEvent, useRef } from 'react';
import { ScannerToolErrorModal } from '../components/ScannerToolErrorModal';
import { TYPING_PAGE, useScanner } from '../contexts/use-scanner';
import { useHandOver } from '../hand-over/use-hand-over';
import './ScannerTool.css';

const UNREADABLE = {
  title: 'Código inválido',
  description: 'Não foi possível encontrar um código válido. Tente novamente.',
};
const NO_CAMERA = {
  title: 'A câmera não abriu',
  description: 'Feche outros aplicativos que usam a câmera e tente novamente.',
};

const mayUseCamera = async () =>
  (await barcodeScanner.hasPermission()) || (await camera.askPermission());

/** The camera reads the code, its picture showing through the page. */
export function ScannerTool() {
  const { state: request, goBack, goToOrBack } = useScanner();
  const { handOver, failure, setFailure } = useHandOver();
  const isOpen = useRef(false);

  async function read() {
    if (!isNativePhone()) return;
    try {
      // The page may be gone by the time the phone's own question is answered.
      if (!(await mayUseCamera()) || !isOpen.current) return;
      const type = request?.typeToScan;
      if (!type) {
        notify('error', 'Tipo de código de barras inválido');
        goBack();
        return;
      }
      const code = await barcodeScanner.read(type === 'nfe' ? ['CODE_128'] : undefined);
      if (code) await handOver(code, type);
      else setFailure({ error: UNREADABLE });
    } catch (error) {
      console.error('Error when opening the camera: ', error);
      setFailure({ error: NO_CAMERA });
    }
  }

  const start = useEffectEvent(read);
  useEffect(() => {
    isOpen.current = true;
    start();
    return () => {
      isOpen.current = false;
      barcodeScanner.stop();
    };
  }, []);

  function readAgain() {
    setFailure(undefined);
    read();
  }

  function leave(go: () => void) {
    barcodeScanner.stop();
    go();
  }

  return (
    <div className="tool-scanner-code">
      <XPage background="transparent">
        <XHeader
          title="Posicione o código dentro do quadro para escanear"
          onBack={() => leave(goBack)}
        />
        <div className="scanner-upspace" />
        <div className="scanner-zone-container">
          <div className="scanner-zone" />
        </div>
        <div className="scanner-downspace" />
        {request?.canManualInput && (
          <XFooter>
            <XButton
              type="outline"
              size="xl"
              text="Digite o código manualmente"
              onClick={() => leave(() => goToOrBack(request.routeToManualInput ?? TYPING_PAGE))}
            />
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
