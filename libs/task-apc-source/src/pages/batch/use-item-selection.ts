import { useSelection } from '@mobile/feature-kit';
import { useState } from 'react';
import { type IPreCollectionItem, keyOf } from '../../collection/pre-collection-item';

/** The selection of items to remove. The items stay chosen when the user cancels the removal. */
export function useItemSelection(items: IPreCollectionItem[]) {
  const selection = useSelection<IPreCollectionItem>({ items, keyOf });
  const [isRemoving, setRemoving] = useState(false);
  const hasChosen = selection.chosen.length > 0;
  return {
    ...selection,
    isRemoving,
    stopRemoving: () => setRemoving(false),
    headerProps: {
      ...selection.headerProps,
      onClickSelectAll: hasChosen ? undefined : selection.toggleAll,
      onClickRemoveSelected: hasChosen
        ? (isCancelled: boolean) => setRemoving(!isCancelled)
        : undefined,
    },
  };
}

export type ItemSelection = ReturnType<typeof useItemSelection>;
