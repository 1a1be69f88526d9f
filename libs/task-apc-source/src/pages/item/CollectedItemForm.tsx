import { deletePhoto, formDrafts, useLeavePage } from '@mobile/feature-kit';
import type { IProductFound } from '@mobile/material-consult-source';
import { XButton } from '@team_tovi/kelpa';
import { useState } from 'react';
import {
  dropLatePhoto,
  followWithPhoto,
  keepLatePhoto,
  latePhotoOf,
} from '../../collection/late-photos';
import { ownPrice } from '../../collection/new-item';
import { type IPreCollectionItem, keyOf } from '../../collection/pre-collection-item';
import { subjectOf } from '../../collection/subject-of';
import { ConfirmModal } from '../../components/ConfirmModal';
import { useTaskAPC } from '../../contexts/TaskAPCProvider';
import { ItemForm } from './ItemForm';

interface CollectedItemFormProps {
  item: IPreCollectionItem;
  /** The item is in the collection already, and is being changed. */
  isEdit: boolean;
  /** What our tills charge, if they took too long for the look-up. */
  lateTillPrice?: IProductFound['lateTillPrice'];
}

/**
 * The form of one item in the collection of the chosen competitor. On a slow line the item is kept without its photo.
 * The photo follows later (`late-photos.ts`).
 */
export function CollectedItemForm({ item, isEdit, lateTillPrice }: CollectedItemFormProps) {
  const { selectedCompetitor, keepItem, addLater, syncLocalStorage } = useTaskAPC();
  const leave = useLeavePage();
  const [isRemoving, setRemoving] = useState(false);
  const subject = subjectOf(item, selectedCompetitor);
  const finish = () => {
    void formDrafts.removeOwn(subject);
    leave();
  };

  async function remove({ picture }: IPreCollectionItem) {
    const isGone = await syncLocalStorage((itens) =>
      itens.filter((other) => keyOf(other) !== keyOf(item)),
    );
    if (!isGone) return;
    void dropLatePhoto(item, selectedCompetitor);
    // The photo with which the form was opened, and the one that was taken since.
    for (const name of new Set([item.picture, picture])) if (name) deletePhoto(name);
    finish();
  }
  return (
    <ItemForm
      opened={item}
      subject={subject}
      title="Criar Solicitação"
      subtitle={selectedCompetitor?.description}
      confirmText={isEdit ? 'Atualizar' : 'Adicionar'}
      waitText="Salvando..."
      // The item can be kept before its photo is uploaded.
      canFollow
      // A photo that the user took on an earlier visit, and that isn't uploaded yet.
      taken={item.picture ? undefined : latePhotoOf(item, selectedCompetitor)}
      // `latePhoto` is there when the photo is still being uploaded. The item is then kept without it.
      confirm={async (changed, latePhoto) => {
        if (latePhoto) await keepLatePhoto(item, selectedCompetitor, latePhoto.photo);
        if (!(await keepItem(changed))) return;
        if (!latePhoto) void dropLatePhoto(item, selectedCompetitor);
        if (latePhoto && selectedCompetitor) {
          void followWithPhoto({
            item: changed,
            competitor: selectedCompetitor,
            upload: latePhoto.upload,
            attach: (picture) => addLater(changed, selectedCompetitor, { picture }),
          });
        }
        if (selectedCompetitor) {
          void lateTillPrice?.then((price) => {
            if (price)
              addLater(changed, selectedCompetitor, { pricePDV: ownPrice(changed, price) });
          });
        }
        if (item.picture && changed.picture !== item.picture) deletePhoto(item.picture);
        finish();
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
