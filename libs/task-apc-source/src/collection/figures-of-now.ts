import { type From, runBatch, TooLate, within } from '@mobile/feature-kit';
import { type IProductFound, lookUpAgain, readAt } from '@mobile/material-consult-source';
import type { IStore } from '@mobile/ondra-br-common-components';
import { clock, NO_ANSWER } from '@mobile/platform';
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

/** Seconds for one of many products. */
const PATIENCE = 10;

/** Those that were read on an earlier day, as they are now. One that can't be had is left out. */
export async function itemsOfToday(
  from: From,
  items: IPreCollectionItem[],
  store?: IStore,
): Promise<IPreCollectionItem[]> {
  const renewed: IPreCollectionItem[] = [];
  const renew = async (item: IPreCollectionItem) => {
    try {
      const now = await within(PATIENCE, itemOfNow(from, item, store));
      if (now) renewed.push(now);
      return { status: now ? 200 : 404 };
    } catch (error) {
      if (error instanceof TooLate) return { status: NO_ANSWER };
      throw error;
    }
  };
  const old = items.filter((item) => !isOfToday(item));
  await runBatch(old, renew, { order: 'together', keyOf });
  return renewed;
}

/** The items with the figures of those that were renewed. What the user did to them meanwhile stays. */
export const takeFigures = (
  items: IPreCollectionItem[],
  renewed: IPreCollectionItem[],
): IPreCollectionItem[] =>
  items.map((item) => {
    const now = renewed.find((other) => keyOf(other) === keyOf(item));
    return now ? { ...now, ...answersOf(item) } : item;
  });
