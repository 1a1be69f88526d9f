import { posPrice } from '@mobile/feature-kit';
import type {
  ICompetitor,
  IDizezuvuPrice,
  IProduct,
  IUserDetail,
} from '@mobile/ondra-br-common-components';
import { parseNumber } from '@mobile/platform';
import type { IPreCollectionItem } from './pre-collection-item';

/** The price at our own tills. If they haven't answered, it is the ERP's price. */
export function ownPrice(product: IProduct, tills?: Partial<IDizezuvuPrice>): number {
  const { priceCurrent, priceRegular } = product;
  // An offer counts even while the tills have it switched off.
  const tillPrice = posPrice(tills, { activeOnly: false }) || tills?.valorOriginal;
  const erpPrice = parseNumber(priceCurrent || priceRegular) ?? 0;
  return tillPrice ?? erpPrice;
}

/** A scanned product as a new item, still without the competitor's price. */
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
  pricePDV: ownPrice(product, tills),
  competitorId: competitor?._id,
  competitorDescription: competitor?.description,
});
