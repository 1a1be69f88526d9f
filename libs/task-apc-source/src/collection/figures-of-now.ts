import { askForEach, type From } from '@mobile/feature-kit';
import { type IProductFound, lookUpAgain, readAt } from '@mobile/material-consult-source';
import type { IStore } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { ownPrice } from './new-item';
import { answersOf, type IPreCollectionItem, keyOf } from './pre-collection-item';

/** The item with what is known of its product by now. Its codes and what the user did stay. */
export function withFigures(
  item: IPreCollectionItem,
  { product, dizezuvu, areTillsSilent }: IProductFound,
): IPreCollectionItem {
  if (!product) return item;
  const { sku, ean, storeCode, origin, userAd, userName, userRole } = item;
  const { competitorId, competitorDescription } = item;
  return {
    ...product,
    ...{ sku, ean, storeCode, origin, userAd, userName, userRole },
    ...{ competitorId, competitorDescription, ...answersOf(item) },
    // Silent tills go on charging what they did.
    pricePDV: areTillsSilent ? item.pricePDV : ownPrice(product, dizezuvu),
    figuresAt: readAt(product),
  };
}

/** Nothing where newer figures can't be had. */
export async function itemOfNow(
  from: From,
  item: IPreCollectionItem,
  store?: IStore,
): Promise<IPreCollectionItem | undefined> {
  const found = await lookUpAgain(from, item, store);
  return found && withFigures(item, found);
}

const isOfToday = ({ figuresAt = 0 }: IPreCollectionItem) =>
  clock.isToday(new Date(figuresAt).toISOString());

/** Those that were read on an earlier day, as they are now. One that can't be had is left out. */
export const itemsOfToday = (
  from: From,
  items: IPreCollectionItem[],
  store?: IStore,
): Promise<IPreCollectionItem[]> =>
  askForEach(
    items.filter((item) => !isOfToday(item)),
    (item) => itemOfNow(from, item, store),
  );

/** The items with the figures of those that were renewed. What the user did to them meanwhile stays. */
export const takeFigures = (
  items: IPreCollectionItem[],
  renewed: IPreCollectionItem[],
): IPreCollectionItem[] =>
  items.map((item) => {
    const now = renewed.find((other) => keyOf(other) === keyOf(item));
    return now ? { ...now, ...answersOf(item) } : item;
  });
