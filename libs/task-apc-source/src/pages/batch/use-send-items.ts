import { notify, notifyBatch, withOverlay } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { type IPreCollectionItem, keyOf } from '../../collection/pre-collection-item';
import { forgetSendAttempts } from '../../collection/report-price';
import { keepFailed, sendItems } from '../../collection/send-items';
import { useTaskAPC } from '../../contexts/TaskAPCProvider';
import { ALREADY_OPEN } from '../../request-texts';

/** Unlisted competitors share one id, so an open request of one blocks the same product at the others. */
const OPEN_AT_OTHER_COMPETITOR =
  'Outro concorrente sem cadastro já tem um alerta aberto de um destes produtos. O preço continua na lista: envie-o após a revisão.';

/** Items that fail stay on the list for the next try. */
export function useSendItems(): () => Promise<void> {
  const { store } = useProfile();
  const {
    itensToCreation: unsentItems,
    selectedCompetitor,
    addRequest,
    syncLocalStorage: changeItems,
  } = useTaskAPC();
  return async () => {
    if (!store || !selectedCompetitor) return;
    const collected = { store: store.Loja, competitor: selectedCompetitor };
    const removeFromDevice = async (item: IPreCollectionItem) => {
      const isRemoved = await changeItems((itens) =>
        itens.filter((other) => keyOf(other) !== keyOf(item)),
      );
      // An item that couldn't be removed may be sent again, and then it must be known that it was sent before.
      if (isRemoved) await forgetSendAttempts({ ...collected, item });
    };
    const {
      openRequest,
      created: newRequests,
      ...sent
    } = await withOverlay('Enviando...', async () => {
      const batch = await sendItems({ ...collected, items: unsentItems, removeFromDevice });
      // What stays is put in the order of the service's answers, unless nothing was sent.
      if (batch.done.length > 0) await changeItems((itens) => keepFailed(itens, batch.failed));
      return batch;
    });
    newRequests.forEach(addRequest);
    // The sent items have left the list, so the notice only says why others stay.
    if (openRequest)
      return notify(
        'warning',
        openRequest.isOfOtherCompetitor ? OPEN_AT_OTHER_COMPETITOR : ALREADY_OPEN,
      );
    notifyBatch(sent, {
      all: 'Alertas criados com sucesso.',
      some: 'Ocorreu um erro ao criar alguns alertas.',
      none: 'Ocorreu um erro ao criar os alertas.',
    });
  };
}
