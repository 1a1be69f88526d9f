import { type From, readAt } from '@mobile/feature-kit';
import { type IProductFound, lookUpAgain } from '@mobile/material-consult-source';
import type { IStore } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { ownFigures } from './new-item';
import { answersOf, type IPreCollectionItem } from './pre-collection-item';

/** The item with the product's figures of now. Its codes, its user and what the user has typed stay. */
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
    // If the tills don't answer now, the price that they gave before stays. A price that came from the ERP is renewed.
    ...(areTillsSilent && !item.isPriceOfErp
      ? { pricePDV: item.pricePDV }
      : ownFigures(product, dizezuvu)),
    figuresAt: readAt(product),
  };
}

/** Looks the product up again. Gives `undefined` when that fails. */
export async function itemOfNow(
  from: From,
  item: IPreCollectionItem,
  store?: IStore,
): Promise<IPreCollectionItem | undefined> {
  const found = await lookUpAgain(from, item, store);
  return found && withFigures(item, found);
}

/** Whether the figures were read today. */
export const isOfToday = ({ figuresAt = 0 }: IPreCollectionItem): boolean =>
  clock.isToday(new Date(figuresAt).toISOString());
