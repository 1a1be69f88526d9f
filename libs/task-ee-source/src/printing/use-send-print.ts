import { notify, useNavigation, withOverlay } from '@mobile/feature-kit';
import { useRef } from 'react';
import { useTaskEE } from '../contexts/EEProvider';
import { printBatch } from './print-batch';
import { type Sending, sendLabels } from './send-labels';

/** Sends what was chosen to its printer, and leads back to the list. */
export function useSendPrint(): () => Promise<void> {
  const { selection, printerType, handleAnalytics, ...choice } = useTaskEE();
  const { back } = useNavigation();
  const earlier = useRef<Sending>(undefined);
  return async () => {
    const batch = printBatch(selection.chosen, { ...choice, printerType });
    if (batch.length === 0) {
      notify('error', 'Não foi possível criar o lote de etiquetas. Informe ao suporte.');
      return;
    }
    earlier.current = await withOverlay('Enviando', () => sendLabels(batch, earlier.current));
    if (earlier.current !== 'sent') {
      notify('error', 'Erro ao enviar para a fila de processamento. Tente novamente mais tarde.');
      return;
    }
    notify('success', 'Impressão enviada para fila de processamento.');
    for (const { ean } of batch) handleAnalytics('TAREF_EE_COMPLET', { ean, printerType });
    await back();
    selection.end();
  };
}
