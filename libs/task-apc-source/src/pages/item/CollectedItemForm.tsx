import { deletePhoto, formDrafts, useLeavePage } from '@mobile/feature-kit';
import type { IProductFound } from '@mobile/material-consult-source';
import type { ICompetitor } from '@mobile/ondra-br-common-components';
import { XButton } from '@team_tovi/kelpa';
import { useState } from 'react';
import { formSubject } from '../../collection/form-subject';
import {
  findLatePhoto,
  removeLatePhoto,
  saveLatePhoto,
  uploadLatePhoto,
} from '../../collection/late-photos';
import { ownPrice } from '../../collection/new-item';
import { type IPreCollectionItem, keyOf } from '../../collection/pre-collection-item';
import { ConfirmModal } from '../../components/ConfirmModal';
import { useTaskAPC } from '../../contexts/TaskAPCProvider';
import { ItemForm } from './ItemForm';

interface CollectedItemFormProps {
  item: IPreCollectionItem;
  competitor: ICompetitor;
  /** The item is in the collection already. */
  isEdit: boolean;
  /** Our tills' answer, if it is still to come. */
  pendingTillPrice?: IProductFound['pendingTillPrice'];
}

/** The form of one item in a competitor's collection. On a slow line its photo follows later (`late-photos.ts`). */
export function CollectedItemForm(props: CollectedItemFormProps) {
  const { item, competitor, isEdit, pendingTillPrice } = props;
  const { saveItem, updateItem, syncLocalStorage: changeItems } = useTaskAPC();
  const leave = useLeavePage();
  const [isRemoving, setRemoving] = useState(false);
  const draftSubject = formSubject(item, competitor);
  const closeForm = () => {
    void formDrafts.removeForUser(draftSubject);
    leave();
  };

  async function remove({ picture }: IPreCollectionItem) {
    const isRemoved = await changeItems((itens) =>
      itens.filter((other) => keyOf(other) !== keyOf(item)),
    );
    if (!isRemoved) return;
    void removeLatePhoto(item, competitor);
    // The photo with which the form was opened, and the one taken since.
    for (const name of new Set([item.picture, picture])) if (name) deletePhoto(name);
    closeForm();
  }
  return (
    <ItemForm
      initialItem={item}
      draftSubject={draftSubject}
      title="Criar Solicitação"
      subtitle={competitor.description}
      confirmText={isEdit ? 'Atualizar' : 'Adicionar'}
      loadingText="Salvando..."
      canPhotoBeLate
      pendingPhoto={item.picture ? undefined : findLatePhoto(item, competitor)}
      confirm={async (changed, latePhoto) => {
        // Before the item, which is kept without it: if the app ends in between, the photo isn't lost.
        if (latePhoto) await saveLatePhoto(item, competitor, latePhoto.photo);
        // If the device has no room, the user is told, and the form stays open.
        if (!(await saveItem(changed))) return;
        if (!latePhoto) void removeLatePhoto(item, competitor); // uploaded by now, or removed
        if (latePhoto) {
          void uploadLatePhoto({
            item: changed,
            competitor,
            runningUpload: latePhoto.runningUpload,
            attach: (picture) => updateItem(changed, competitor, { picture }),
          });
        }
        // The form doesn't wait for slow tills either: the user may be at another competitor by then.
        void pendingTillPrice?.then((price) => {
          if (price) updateItem(changed, competitor, { pricePDV: ownPrice(changed, price) });
        });
        if (item.picture && changed.picture !== item.picture) deletePhoto(item.picture);
        closeForm();
      }}
      actions={(changed) =>
        isEdit && (
          <>
            <XButton
              text="Remover Produto"
              type="outline"
              size="xl"
              onClick={() => setRemoving(true)}
            />
            <ConfirmModal
              visible={isRemoving}
              title="Deseja remover o produto da lista?"
              confirmText="Sim, remover"
              confirm={() => remove(changed)}
              close={() => setRemoving(false)}
            />
          </>
        )
      }
    />
  );
}
