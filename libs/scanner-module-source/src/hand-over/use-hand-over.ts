import { type CodeType, type IScanError, type IScanResult, withOverlay } from '@mobile/feature-kit';
import { useState } from 'react';
import { useScanner } from '../contexts/use-scanner';
import { toScanError } from './scan-error';
import { watchLeaving } from './watch-leaving';

/** Takes a code to the screen that follows, or says on this one why that didn't work. */
export function useHandOver() {
  const { state: request, results, setResults, goToOrBack } = useScanner();
  const [failure, setFailure] = useState<{ error?: IScanError }>();

  const handOver = (value: string, type: CodeType) =>
    withOverlay('Carregando...', async () => {
      const leaving = watchLeaving();
      setResults({ ...results, [type]: value });
      try {
        const data = await request?.handleScanResult?.(value, type);
        if (leaving.stop()) return;
        const result: IScanResult = { value, type, data };
        await goToOrBack(request?.routeToRedirectAfterRead, result);
      } catch (thrown) {
        const error = toScanError(thrown);
        if (!error) console.error('Error when scan: ', thrown);
        setFailure({ error });
      } finally {
        leaving.stop();
      }
    });

  return { handOver, failure, setFailure };
}
