import { tellBatch, withOverlay } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { sendItems } from '../../collection/send-items';
import { useTaskAPC } from '../../contexts/TaskAPCProvider';

/** Sends the whole collection. What fails stays on the list, and is all that the next try sends. */
export function useSendItems(): () => Promise<void> {
  const { store } = useProfile();
  const { itensToCreation, selectedCompetitor, syncLocalStorage } = useTaskAPC();
  return async () => {
    if (!store || !selectedCompetitor) return;
    const batch = await withOverlay('Enviando...', async () => {
      const sent = await sendItems(store.Loja.id, itensToCreation, selectedCompetitor);
      if (sent.done.length) await syncLocalStorage(() => sent.failed);
      return sent;
    });
    tellBatch(batch, {
      all: 'Alertas criados com sucesso.',
      some: 'Ocorreu um erro ao criar alguns alertas.',
      none: 'Ocorreu um erro ao criar os alertas.',
    });
  };
}
