import { notify, useIsOnTop, withOverlay } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { type IPrintJob, TasksClient } from '@mobile/ondra-br-common-components';
import { useQuery } from '@tanstack/react-query';
import { findPrinterSpool } from './print-jobs';

const PACE = 10_000;
const NONE: IPrintJob[] = [];

/** The store's label jobs, followed for as long as somebody can see them. */
export function usePrintQueue() {
  const { store, handleAnalytics } = useProfile();
  const id = store?.Loja.id;
  const { data: spool = NONE, refetch } = useQuery({
    queryKey: ['printer-spool-items', id],
    queryFn: () => findPrinterSpool(id ?? ''),
    enabled: useIsOnTop() && id !== undefined,
    refetchInterval: PACE,
    gcTime: 0,
    networkMode: 'always',
  });

  async function resend(job: IPrintJob) {
    const { status } = await withOverlay('Enviando', () => TasksClient.print([job]));
    if (status >= 400) {
      notify(
        'error',
        'Erro ao reeenviar para a fila de processamento. Tente novamente mais tarde.',
      );
      return;
    }
    notify('success', 'Impressão reenviada para fila de processamento.');
    const { ean, printer_type: printerType } = job;
    handleAnalytics('TAREF_EE_COMPLET', { ean, printerType });
    await refetch();
  }
  return { spool, resend };
}
