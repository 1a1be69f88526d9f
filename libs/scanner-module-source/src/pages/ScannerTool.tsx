import { type CodeType, notify, rememberPage, useIsVisible } from '@mobile/feature-kit';
import { barcodeScanner, camera, isNativePhone, normalizeCode } from '@mobile/platform';
import { useEffect, useEffectEvent } from 'react';
import { ScannerToolErrorModal } from '../components/ScannerToolErrorModal';
import { ScannerPage } from '../components/scanner_page/ScannerPage';
import { TYPING_PAGE, useScanner } from '../contexts/use-scanner';
import { useSubmitCode } from '../submit-code/use-submit-code';

const UNREADABLE = {
  title: 'Código inválido',
  description: 'Não foi possível encontrar um código válido. Tente novamente.',
};
const NO_CAMERA = {
  title: 'A câmera não abriu',
  description: 'Feche outros aplicativos que usam a câmera e tente novamente.',
};

/**
 * Codes on papers may have letters. Products and shelf tags have numbers: the camera passes over other codes on a
 * package, such as links.
 */
const ON_PAPER: CodeType[] = ['nf', 'nfe', 'order'];
const isNumber = (code: string) => /^\d+$/.test(normalizeCode(code));

const mayUseCamera = async () =>
  (await barcodeScanner.hasPermission()) || (await camera.requestPermission());

/** The scanner's page with the camera. */
export function ScannerTool() {
  const { state: request, goBack, goToOrBack: goTo } = useScanner();
  const { submitCode, failure, setFailure } = useSubmitCode();

  async function read() {
    if (!isNativePhone()) return;
    try {
      // While the phone asks whether the app may use the camera, the user may leave the page.
      const isHere = rememberPage();
      // Who refuses the camera gets no message: they can still type the code, or go back.
      if (!(await mayUseCamera()) || !isHere()) return;
      const type = request?.typeToScan;
      if (!type) {
        notify('error', 'Tipo de código de barras inválido');
        goBack();
        return;
      }
      // The access key of an invoice ("nfe") is read from its own kind of barcode only.
      const code = await barcodeScanner.read(
        type === 'nfe' ? ['CODE_128'] : undefined,
        ON_PAPER.includes(type) ? undefined : isNumber,
      );
      // Empty if unreadable. After `stop` none comes.
      if (code) await submitCode(code, type);
      else setFailure({ error: UNREADABLE });
    } catch (error) {
      console.error('Error when opening the camera: ', error);
      setFailure({ error: NO_CAMERA });
    }
  }

  const isOnTop = useIsVisible();
  const start = useEffectEvent(readAgain);
  useEffect(() => {
    if (!isOnTop) return;
    start();
    return () => void barcodeScanner.stop();
  }, [isOnTop]);

  function readAgain() {
    setFailure(undefined);
    read();
  }

  /**
   * Closing the dialog starts the camera again, unless it didn't open: it would fail again, and the dialog would cover
   * the way to typing.
   */
  const close = () => (failure?.error === NO_CAMERA ? setFailure(undefined) : readAgain());

  function leave(go: () => void) {
    // At once, and not only when the next page lies on top.
    barcodeScanner.stop();
    go();
  }

  const openTyping = () => goTo(request?.routeToManualInput ?? TYPING_PAGE);

  return (
    <ScannerPage
      onBack={() => leave(goBack)}
      onType={request?.canManualInput ? () => leave(openTyping) : undefined}
    >
      <ScannerToolErrorModal
        showModalError={failure !== undefined}
        errorMsg={failure?.error}
        onCloseModalErrorHandler={close}
        onRepeatHandler={readAgain}
      />
    </ScannerPage>
  );
}
