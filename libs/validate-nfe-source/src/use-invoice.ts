import { fetchOnce, type IScanResult, useRouteState } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { type INFeLookup, ValidateNFeClient } from '@mobile/ondra-br-common-components';
import { useScanner } from '@mobile/scanner-module-source';
import { useEffect, useRef } from 'react';

/** The scanned invoice. While there is none, the scanner opens and then returns here with one. */
export function useInvoice(): INFeLookup | undefined {
  const { userAD } = useProfile();
  const nfe = useRouteState<IScanResult<INFeLookup>>()?.data;
  // In a ref, because the scanner must open once, not with each new result of `useScanner`.
  const latestScanner = useScanner();
  const scanner = useRef(latestScanner);
  scanner.current = latestScanner;

  useEffect(() => {
    if (!userAD || nfe) return;
    const { showScanner, handleError } = scanner.current;
    showScanner({
      activeTypes: ['nfe'],
      typeToScan: 'nfe',
      canManualInput: true,
      // Else a step back from the scanner would lead to this page, which opens it again.
      forceRouteReplace: true,
      routeToRedirectAfterRead: '/tools/validate-nfe',
      async handleScanResult(code) {
        const { status, data } = await fetchOnce(
          { because: 'The ERP refuses an exit that it has already, whatever the page shows' },
          (readFrom) => readFrom(ValidateNFeClient).consultNFeByCode(code, userAD),
        );
        if (status >= 400) {
          return handleError({
            title: 'Ocorreu um erro',
            description: 'Erro ao consultar a nfe',
          });
        }
        // Until it is recorded who takes the goods, the device has a note under the access key. The ERP sometimes
        // leaves the key out.
        if (data?.ET_HEADER?.[0]) return { ...data, I_ACESS_KEY: data.I_ACESS_KEY || code };
        return handleError({
          title: 'Não encontrada',
          description: 'A nota fiscal não foi encontrada no ERP',
        });
      },
    });
  }, [userAD, nfe]);
  return nfe;
}
