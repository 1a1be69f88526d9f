import {
  type CodeType,
  type IScanError,
  type IScanResult,
  lastStepBack,
  rememberPage,
  useNavigation,
  withOverlay,
} from '@mobile/feature-kit';
import { normalizeCode } from '@mobile/platform';
import { useRef, useState } from 'react';
import { useScanner } from '../contexts/use-scanner';
import { toScanError } from './to-scan-error';

/**
 * What happens once the scanner has a code:
 * 1. The handler of the page that asked looks it up (`handleScanResult`).
 * 2. The app goes on to the next page, or back to the one that asked, with what the handler has given.
 * 3. If the handler fails, the user stays here: `failure` says why, and another code can be read.
 */
export function useSubmitCode() {
  const { state: request, results, setResults, _lastRoute, goToOrBack } = useScanner();
  const { back } = useNavigation();
  const [failure, setFailure] = useState<{ error?: IScanError }>();
  /** Scanning guns may end a code with two returns, and the second one must not submit the code again. */
  const isSubmitted = useRef(false);

  /**
   * For a handler that steps back because it wants to leave its own page. That page lies below the scanner, so the
   * step has only closed the scanner, and a second is needed.
   */
  async function closeRequestingPage() {
    await lastStepBack();
    if (window.location.pathname === _lastRoute) await back();
  }

  async function submitCode(code: string, type: CodeType) {
    const value = normalizeCode(code);
    if (isSubmitted.current) return;
    isSubmitted.current = true;
    await withOverlay('Carregando...', async () => {
      // For modules that are built elsewhere. The page that asked gets the `result` below.
      setResults({ ...results, [type]: value });
      const earlierStep = lastStepBack();
      const isHere = rememberPage();
      try {
        const data = await request?.handleScanResult?.(value, type);
        // There is a newer step back than before, so the handler has taken one.
        if (lastStepBack() !== earlierStep) return await closeRequestingPage();
        // The user may have left by the browser's own buttons, which the overlay doesn't cover.
        if (!isHere()) return;
        const result: IScanResult = { value, type, data };
        await goToOrBack(request?.routeToRedirectAfterRead, result);
      } catch (thrown) {
        const error = toScanError(thrown);
        if (!error) console.error('Error when scan: ', thrown);
        isSubmitted.current = false;
        setFailure({ error });
      }
    });
  }

  return { submitCode, failure, setFailure };
}
