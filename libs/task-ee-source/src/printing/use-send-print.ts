import { notify, useLeavePage, withOverlay } from '@mobile/feature-kit';
import { useRef } from 'react';
import { useTaskEE } from '../contexts/EEProvider';
import { printBatch } from './print-batch';
import { sendLabels } from './send-labels';

/** Sends what was chosen to its printer, and leads back to the list. */
export function useSendPrint(): () => Promise<void> {
  const { selection, printerType, handleAnalytics, ...choice } = useTaskEE();
  const leave = useLeavePage();
  /** Until the answer and, after a success, for as long as the page takes to go. */
  const isSending = useRef(false);
  return async () => {
    if (isSending.current) return;
    const batch = printBatch(selection.chosen, { ...choice, printerType });
    if (batch.length === 0) {
      notify('error', 'Não foi possível criar o lote de etiquetas. Informe ao suporte.');
      return;
    }
    isSending.current = true;
    if (!(await withOverlay('Enviando', () => sendLabels(batch)))) {
      isSending.current = false;
      notify('error', 'Erro ao enviar para a fila de processamento. Tente novamente mais tarde.');
      return;
    }
    notify('success', 'Impressão enviada para fila de processamento.');
    for (const { ean } of batch) handleAnalytics('TAREF_EE_COMPLET', { ean, printerType });
    leave();
  };
}
