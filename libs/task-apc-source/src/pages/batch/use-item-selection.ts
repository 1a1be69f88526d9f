import { useSelection } from '@mobile/feature-kit';
import { useState } from 'react';
import { type IPreCollectionItem, keyOf } from '../../collection/pre-collection-item';

/** The selection of items to remove. */
export function useItemSelection(items: IPreCollectionItem[]) {
  const selection = useSelection<IPreCollectionItem>({ items, keyOf });
  const [isConfirmingRemoval, setConfirmingRemoval] = useState(false);
  const hasSelected = selection.selected.length > 0;
  return {
    ...selection,
    isConfirmingRemoval,
    /** Closes the dialog. The items stay selected. */
    cancelRemoval: () => setConfirmingRemoval(false),
    headerProps: {
      ...selection.headerProps,
      // While nothing is selected, the header offers to select all, then to remove what is selected.
      onClickSelectAll: hasSelected ? undefined : selection.toggleAll,
      // The header also calls this when the user leaves the selection mode, with `isCancelled`.
      onClickRemoveSelected: hasSelected
        ? (isCancelled: boolean) => setConfirmingRemoval(!isCancelled)
        : undefined,
    },
  };
}

export type ItemSelection = ReturnType<typeof useItemSelection>;
