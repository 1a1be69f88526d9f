import { notify, tellBatch, withOverlay } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { sendItems } from '../../collection/send-items';
import { useTaskAPC } from '../../contexts/TaskAPCProvider';

const TAKEN =
  'Outro concorrente sem cadastro já tem um alerta aberto de um destes produtos. O preço continua na lista: envie-o após a revisão.';

/** Sends the whole collection. What fails stays on the list, and is all that the next try sends. */
export function useSendItems(): () => Promise<void> {
  const { store } = useProfile();
  const { itensToCreation, selectedCompetitor, syncLocalStorage } = useTaskAPC();
  return async () => {
    if (!store || !selectedCompetitor) return;
    const sent = await withOverlay('Enviando...', async () => {
      const batch = await sendItems(store.Loja.id, itensToCreation, selectedCompetitor);
      if (batch.done.length) await syncLocalStorage(() => batch.failed);
      return batch;
    });
    if (sent.areTaken) return notify('warning', TAKEN);
    tellBatch(sent, {
      all: 'Alertas criados com sucesso.',
      some: 'Ocorreu um erro ao criar alguns alertas.',
      none: 'Ocorreu um erro ao criar os alertas.',
    });
  };
}
