import { type From, readAt } from '@mobile/feature-kit';
import { type IProductFound, lookUpAgain } from '@mobile/material-consult-source';
import type { IStore } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { ownFigures } from './new-item';
import { answersOf, type IPreCollectionItem } from './pre-collection-item';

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
    // Silent tills go on charging what they did. What they never told is the ERP's price, which may be another now.
    ...(areTillsSilent && !item.isPriceOfErp
      ? { pricePDV: item.pricePDV }
      : ownFigures(product, dizezuvu)),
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

export const isOfToday = ({ figuresAt = 0 }: IPreCollectionItem): boolean =>
  clock.isToday(new Date(figuresAt).toISOString());
