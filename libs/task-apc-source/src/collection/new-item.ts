import { posPrice, readAt } from '@mobile/feature-kit';
import { isStandIn } from '@mobile/material-consult-source';
import type {
  ICompetitor,
  IDizezuvuPrice,
  IProduct,
  IUserDetail,
} from '@mobile/ondra-br-common-components';
import { readNumber } from '@mobile/platform';
import type { IPreCollectionItem } from './pre-collection-item';

/** What our tills charge; without their word, what the product service says. */
export function ownPrice(product: IProduct, tills?: Partial<IDizezuvuPrice>): number {
  const { priceCurrent, priceRegular } = product;
  return (
    posPrice(tills, { activeOnly: false }) ||
    (tills?.valorOriginal ?? readNumber(priceCurrent ?? priceRegular) ?? 0)
  );
}

/** The same for an item, which may be sent on another day. */
export const ownFigures = (product: IProduct, tills?: Partial<IDizezuvuPrice>) => ({
  pricePDV: ownPrice(product, tills),
  isPriceOfErp: !tills || isStandIn(tills),
});

/** A product whose price at a competitor isn't known yet. */
export const newItem = (
  product: IProduct,
  tills: Partial<IDizezuvuPrice> | undefined,
  origin: string,
  user: Partial<IUserDetail>,
  competitor?: ICompetitor,
): IPreCollectionItem => ({
  ...product,
  origin,
  userAd: user.sAMAccountName,
  userName: user.name,
  userRole: user.title,
  ...ownFigures(product, tills),
  figuresAt: readAt(product),
  competitorId: competitor?._id,
  competitorDescription: competitor?.description,
});
