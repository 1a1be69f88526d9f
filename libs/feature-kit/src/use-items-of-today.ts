import { useEffect } from 'react';
import { fetchForEach } from './fetch-for-each';
import type { ReadFrom } from './fetch-once';
import { useLazyFetch } from './use-lazy-fetch';

interface DailyList<Item, Found> {
  items: Item[];
  /** Tells apart the lists that the page can show, such as one for each competitor. */
  listId: unknown;
  keyOf(item: NoInfer<Item>): string;
  /** Whether the figures of the item are of an earlier day. */
  isOutdated(item: Item): boolean;
  /** Gives nothing when there is nothing new. */
  fetchAgain(readFrom: ReadFrom, item: Item): Promise<Found | undefined>;
  updateItem(item: Item, found: Found): Item;
  /** Changes the list where it is kept. */
  change(edit: (items: Item[]) => Item[]): Promise<unknown> | undefined;
}

/**
 * For a list that users gather over days, and that goes out with figures of its items, such as their stock: these are
 * fetched again each day. Items without an answer stay as they were, and the user isn't told. Gives a function that
 * brings the list up to date right before it is sent.
 */
export function useItemsOfToday<Item, Found>(list: DailyList<Item, Found>): () => Promise<Item[]> {
  const { items, listId, keyOf, isOutdated, fetchAgain, updateItem, change } = list;
  const refreshItems = useLazyFetch(async ({ readFrom }) => {
    const found = new Map(
      await fetchForEach(readFrom, items.filter(isOutdated), async (readFrom, item) => {
        const figures = await fetchAgain(readFrom, item);
        return figures && ([keyOf(item), figures] as const);
      }),
    );
    /** Puts the new figures into the list as it is by then: the user may have gone on with it. */
    const updateAll = (all: Item[]) =>
      all.map((item) => {
        const figures = found.get(keyOf(item));
        return figures ? updateItem(item, figures) : item;
      });
    if (found.size > 0) await change(updateAll)?.catch(console.error);
    return updateAll;
  }, 'once a day');

  const hasItems = items.length > 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each list is also refreshed when it comes on screen
  useEffect(() => {
    if (hasItems) void refreshItems();
  }, [listId, hasItems, refreshItems]);
  return async () => {
    // `refresh` waits for a run that isn't over, beside which a plain call would start another. For a list that was
    // never refreshed it does nothing.
    const updateAll = await (refreshItems.refresh() ?? refreshItems());
    return updateAll(items);
  };
}
