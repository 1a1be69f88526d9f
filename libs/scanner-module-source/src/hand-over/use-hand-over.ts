import {
  type CodeType,
  type IScanError,
  type IScanResult,
  lastStepBack,
  rememberPage,
  useNavigation,
  withOverlay,
} from '@mobile/feature-kit';
import { tidyCode } from '@mobile/platform';
import { useRef, useState } from 'react';
import { useScanner } from '../contexts/use-scanner';
import { toScanError } from './to-scan-error';

/** Takes a code to the screen that follows, or says on this one why that didn't work. */
export function useHandOver() {
  const { state: request, results, setResults, _lastRoute, goToOrBack } = useScanner();
  const { back } = useNavigation();
  const [failure, setFailure] = useState<{ error?: IScanError }>();
  /** Scanning guns may end a code with two returns, and the second comes before the overlay or after it. */
  const isTaken = useRef(false);

  /** A handler that steps back means its own screen, which lies below the scanner. */
  async function closeAskingScreen() {
    await lastStepBack();
    if (window.location.pathname === _lastRoute) await back();
  }

  async function handOver(code: string, type: CodeType) {
    const value = tidyCode(code);
    if (isTaken.current) return;
    isTaken.current = true;
    await withOverlay('Carregando...', async () => {
      setResults({ ...results, [type]: value });
      const earlierStep = lastStepBack();
      const isHere = rememberPage();
      try {
        const data = await request?.handleScanResult?.(value, type);
        if (lastStepBack() !== earlierStep) return await closeAskingScreen();
        // The overlay keeps every tap away, but not the browser's own buttons.
        if (!isHere()) return;
        const result: IScanResult = { value, type, data };
        await goToOrBack(request?.routeToRedirectAfterRead, result);
      } catch (thrown) {
        const error = toScanError(thrown);
        if (!error) console.error('Error when scan: ', thrown);
        isTaken.current = false;
        setFailure({ error });
      }
    });
  }

  return { handOver, failure, setFailure };
}
