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

const hasTold = (tills?: Partial<IDizezuvuPrice>) => tills !== undefined && !isStandIn(tills);

/** What our tills charge; without their word, what the product service says. */
export function ownPrice(product: IProduct, tills?: Partial<IDizezuvuPrice>): number {
  const { priceCurrent, priceRegular } = product;
  const told = hasTold(tills) ? tills : undefined;
  return (
    posPrice(told, { activeOnly: false }) ||
    (told?.valorOriginal ?? readNumber(priceCurrent || priceRegular) ?? 0)
  );
}

/** The same for an item, which may be sent on another day. */
export const ownFigures = (product: IProduct, tills?: Partial<IDizezuvuPrice>) => ({
  pricePDV: ownPrice(product, tills),
  isPriceOfErp: !hasTold(tills),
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
