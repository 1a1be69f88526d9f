import { deletePhoto } from '@mobile/feature-kit';
import { removeLatePhoto } from '../../collection/late-photos';
import { keyOf } from '../../collection/pre-collection-item';
import { ConfirmModal } from '../../components/ConfirmModal';
import { useTaskAPC } from '../../contexts/TaskAPCProvider';
import type { ItemSelection } from './use-item-selection';

/** Asks before the selected items and their photos are removed. */
export function RemovalModal({ selection }: { selection: ItemSelection }) {
  const { selectedCompetitor, syncLocalStorage: changeItems } = useTaskAPC();
  const { selected, isConfirmingRemoval, cancelRemoval, pause, clearAndEnd } = selection;

  async function remove() {
    if (!selectedCompetitor) return;
    const gone = new Set(selected.map(keyOf));
    const isRemoved = await changeItems((itens) => itens.filter((item) => !gone.has(keyOf(item))));
    if (!isRemoved) return;
    for (const item of selected) {
      if (item.picture) deletePhoto(item.picture);
      void removeLatePhoto(item, selectedCompetitor); // not uploaded yet
    }
    clearAndEnd();
  }
  return (
    <ConfirmModal
      visible={isConfirmingRemoval}
      title="Deseja remover os produtos selecionados da lista?"
      subtitle={
        selected.length === 1 ? '1 item selecionado' : `${selected.length} itens selecionados`
      }
      confirmText="Sim, remover"
      confirm={remove}
      // "Cancelar" also leaves the selection mode, which remembers the selected items for the next time. Closing the
      // dialog stays in that mode.
      cancel={pause}
      close={cancelRemoval}
    />
  );
}
