import { posPrice } from '@mobile/feature-kit';
import type {
  ICompetitor,
  IDizezuvuPrice,
  IProduct,
  IUserDetail,
} from '@mobile/ondra-br-common-components';
import { parseNumber } from '@mobile/platform';
import type { IPreCollectionItem } from './pre-collection-item';

/** The price at our own tills, or the ERP's if they haven't answered. */
export function ownPrice(product: IProduct, dizezuvu?: Partial<IDizezuvuPrice>): number {
  const { priceCurrent, priceRegular } = product;
  // The service wants the offer even while the tills have it switched off. When `posPrice` gives 0, `valorOriginal`
  // tells whether they charge 0 or sent no price, so that the ERP's counts.
  const tillPrice = posPrice(dizezuvu, { activeOnly: false }) || dizezuvu?.valorOriginal;
  const erpPrice = parseNumber(priceCurrent || priceRegular) ?? 0;
  return tillPrice ?? erpPrice;
}

interface ScannedProduct {
  product: IProduct;
  /** What our tills charge for it. */
  dizezuvu?: Partial<IDizezuvuPrice>;
  /** The code of the page from which the item's form was opened. */
  origin: string;
  user: Partial<IUserDetail>;
  competitor?: ICompetitor;
}

/** A new item, still without the competitor's price. */
export const newItem = ({
  product,
  dizezuvu,
  origin,
  user,
  competitor,
}: ScannedProduct): IPreCollectionItem => ({
  ...product,
  origin,
  userAd: user.sAMAccountName,
  userName: user.name,
  userRole: user.title,
  pricePDV: ownPrice(product, dizezuvu),
  competitorId: competitor?._id,
  competitorDescription: competitor?.description,
});
