import { useLookUp } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { ONCE_A_DAY } from '@mobile/platform';
import { useEffect } from 'react';
import { itemsOfToday, takeFigures } from '../../collection/figures-of-now';
import type { IPreCollectionItem } from '../../collection/pre-collection-item';
import { useTaskAPC } from '../../contexts/TaskAPCProvider';

/**
 * A collection may lie on the device for days: the rows, and what is sent, tell what the store's own price and stock are
 * today. Gives the collection as it is to be sent.
 */
export function useItemsOfToday(): () => Promise<IPreCollectionItem[]> {
  const Loja = useProfile().store?.Loja;
  const { itensToCreation: items, selectedCompetitor, keepFigures } = useTaskAPC();
  const renew = useLookUp(async ({ from }) => {
    const renewed = await itemsOfToday(from, items, Loja);
    if (renewed.length > 0) await keepFigures(renewed);
    return renewed;
  }, ONCE_A_DAY);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each competitor has a collection of its own
  useEffect(() => void renew(), [renew, selectedCompetitor]);
  return async () => takeFigures(items, (await renew.renew()) ?? []);
}
