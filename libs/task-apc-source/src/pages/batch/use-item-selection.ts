import { useSelection } from '@mobile/feature-kit';
import { useState } from 'react';
import { type IPreCollectionItem, keyOf } from '../../collection/pre-collection-item';

/** The selection of items to remove. The items stay chosen when the user cancels the removal. */
export function useItemSelection(items: IPreCollectionItem[]) {
  const selection = useSelection<IPreCollectionItem>({ items, keyOf });
  const [isRemoving, setRemoving] = useState(false);
  const hasChosen = selection.selected.length > 0;
  return {
    ...selection,
    /** The user has asked to remove the chosen items, and has yet to confirm it. */
    isRemoving,
    /** Closes that question. The items stay chosen. */
    stopRemoving: () => setRemoving(false),
    headerProps: {
      ...selection.headerProps,
      // While nothing is chosen, the header offers to choose everything. After that it offers to remove what is chosen.
      onClickSelectAll: hasChosen ? undefined : selection.toggleAll,
      onClickRemoveSelected: hasChosen
        ? (isCancelled: boolean) => setRemoving(!isCancelled)
        : undefined,
    },
  };
}

export type ItemSelection = ReturnType<typeof useItemSelection>;
