import { ONCE_A_DAY } from '@mobile/platform';
import { useEffect } from 'react';
import type { From } from './ask';
import { askForEach } from './ask-for-each';
import { useLookUp } from './use-look-up';

interface KeptList<Item, Found> {
  items: Item[];
  /** Tells it from the list that is shown next. */
  of: unknown;
  keyOf(item: NoInfer<Item>): string;
  /** What was known of it on an earlier day isn't true any more. */
  isOld(item: Item): boolean;
  lookAgain(from: From, item: Item): Promise<Found | undefined>;
  withFound(item: Item, found: Found): Item;
  /** Changes the list where it is kept. */
  change(edit: (items: Item[]) => Item[]): Promise<unknown> | undefined;
}

/**
 * For a list that is gathered, may lie on the device for days, and goes out with what the services know of its items:
 * that is renewed on each day. What can't be had stays as it was, and nobody hears of it. Gives the list as it is to be
 * sent.
 */
export function useItemsOfToday<Item, Found>(list: KeptList<Item, Found>): () => Promise<Item[]> {
  const { items, of, keyOf, isOld, lookAgain, withFound, change } = list;
  const renew = useLookUp(async ({ from }) => {
    const found = new Map(
      await askForEach(from, items.filter(isOld), async (from, item) => {
        const now = await lookAgain(from, item);
        return now && ([keyOf(item), now] as const);
      }),
    );
    /** The user may have gone on with the list meanwhile. */
    const withNews = (all: Item[]) =>
      all.map((item) => {
        const now = found.get(keyOf(item));
        return now ? withFound(item, now) : item;
      });
    if (found.size > 0) await change(withNews)?.catch(console.error);
    return withNews;
  }, ONCE_A_DAY);

  const isThere = items.length > 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each list is renewed when it comes on screen
  useEffect(() => {
    if (isThere) void renew();
  }, [of, isThere, renew]);
  return async () => (await (renew.renew() ?? renew()))(items);
}
