import type { IProduct } from '@mobile/ondra-br-common-components';

/** A product on a competitor's shelf. Lies on the device until it is sent. */
export interface IPreCollectionItem extends IProduct {
  /** The code of the screen that it was started from. */
  origin: string;
  /** Who started it. */
  userAd?: string;
  userName?: string;
  userRole?: string;
  /** What our tills charged then. */
  pricePDV: number;
  /** They told no price, and the ERP's stands in for it. Versions before this one didn't say. */
  isPriceOfErp?: boolean;
  competitorId?: string;
  competitorDescription?: string;
  /** As typed, with a comma or a point. */
  priceCompetitor?: string;
  /** The photo's name in the file storage. */
  picture?: string;
  /** Missing when the user isn't sure. */
  isPromo?: boolean;
  comments?: string;
  /** When the figures of our own store were read, in milliseconds. Versions before this one didn't tell. */
  figuresAt?: number;
}

/** What the user adds to the product. While its form is open, it lies on the device by itself. */
export type Answers = Pick<
  IPreCollectionItem,
  'priceCompetitor' | 'picture' | 'isPromo' | 'comments'
>;

/** Each is named, so that one that was taken back stays so when laid over an item. */
export const answersOf = ({ priceCompetitor, picture, isPromo, comments }: Answers): Answers => ({
  priceCompetitor,
  picture,
  isPromo,
  comments,
});

/** By this, an item is the same: a collection holds each once. */
export const keyOf = ({ ean, sku, storeCode }: IProduct): string =>
  JSON.stringify([ean, sku, storeCode]);

export const typedPrice = ({ priceCompetitor }: IPreCollectionItem): number | undefined =>
  priceCompetitor ? Number(priceCompetitor.replace(',', '.')) : undefined;

export const isComplete = ({ picture, priceCompetitor }: IPreCollectionItem): boolean =>
  Boolean(picture && priceCompetitor);
