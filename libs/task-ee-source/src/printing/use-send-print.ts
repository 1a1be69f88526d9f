import { ConflictError, notify, useLeavePage, withOverlay } from '@mobile/feature-kit';
import type { ITask } from '@mobile/ondra-br-common-components';
import { notifyAlreadyHandled } from '@mobile/task-kind';
import { useRef } from 'react';
import { useTaskEE } from '../contexts/EEProvider';
import { createPrintJobs } from './create-print-jobs';
import { sendLabels } from './send-labels';

const NOT_SENT = 'Erro ao enviar para a fila de processamento. Tente novamente mais tarde.';

/** Sends what was chosen to its printer, and leads back to the list. */
export function useSendPrint(): () => Promise<void> {
  const { selection, quantities, printerType, selectedPrinter, mobilePrinters, handleAnalytics } =
    useTaskEE();
  const leave = useLeavePage();
  /** True until the answer has come and, after a success, until the page is gone. */
  const isSending = useRef(false);
  return async () => {
    if (isSending.current) return;
    const createJobs = (tasks: ITask[]) =>
      createPrintJobs(tasks, { printerType, selectedPrinter, mobilePrinters, quantities });
    // A fault or, since the selection is live, colleagues have printed all of it while the page was open.
    if (createJobs(selection.selected).length === 0) {
      notify('error', 'Não foi possível criar o lote de etiquetas. Informe ao suporte.');
      return;
    }
    isSending.current = true;
    try {
      // Makes the jobs anew, without those that colleagues have printed by then.
      const sent = await withOverlay('Enviando', () => sendLabels(selection.selected, createJobs));
      notify('success', 'Impressão enviada para fila de processamento.');
      for (const { ean } of sent) handleAnalytics('TAREF_EE_COMPLET', { ean, printerType });
      leave();
    } catch (error) {
      isSending.current = false;
      if (error instanceof ConflictError) notifyAlreadyHandled();
      else notify('error', NOT_SENT);
    }
  };
}
