import {
  fetchOnce,
  notify,
  unwrap,
  useIsVisible,
  withOverlay,
  writeOnce,
} from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { type IPrintJob, TasksClient } from '@mobile/ondra-br-common-components';
import { useQuery } from '@tanstack/react-query';
import { findPrinterSpool } from './print-jobs';

const POLL_INTERVAL_MS = 10_000;
const NO_JOBS: IPrintJob[] = [];

const printAgain = (job: IPrintJob) =>
  writeOnce(
    { because: 'The user sends the job again because its label is missing on the shelf' },
    async (writeTo) => unwrap(await writeTo(TasksClient).print([job])),
  );

/** The store's labels on their way to a printer, polled while the page is in sight. */
export function usePrintQueue() {
  const { store, handleAnalytics } = useProfile();
  const id = store?.Loja.id ?? '';
  const { data: spool = NO_JOBS, refetch } = useQuery({
    queryKey: ['printer-spool-items', id],
    queryFn: () =>
      fetchOnce({ because: 'The queue is polled every few seconds' }, (readFrom) =>
        findPrinterSpool(readFrom, id),
      ),
    enabled: useIsVisible() && id !== '',
    refetchInterval: POLL_INTERVAL_MS,
    // A queue from an earlier visit would show labels that are printed by now.
    gcTime: 0,
    // Some phones only seem offline.
    networkMode: 'always',
  });

  async function resend(job: IPrintJob) {
    try {
      await withOverlay('Enviando', () => printAgain(job));
    } catch {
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
