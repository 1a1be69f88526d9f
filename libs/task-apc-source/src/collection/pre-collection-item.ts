import type { IProduct } from '@mobile/ondra-br-common-components';

/**
 * The page of origin "APC" is the list of a competitor's items. Items that are opened from there belong to the list.
 * From any other page, the form sends a single price at once.
 */
export const COLLECTION_ORIGIN = 'APC';

/** A product that was seen at a competitor, with what the user noted. Lies on the device until it is sent. */
export interface IPreCollectionItem extends IProduct {
  /** The code of the page from which the item's form was opened. */
  origin: string;
  /** The user who noted the item. */
  userAd?: string;
  userName?: string;
  userRole?: string;
  /** The price at our own tills when the item was noted. */
  pricePDV: number;
  competitorId?: string;
  competitorDescription?: string;
  /** As typed, with a comma or a point. */
  priceCompetitor?: string;
  /** The photo's name in the file storage. */
  picture?: string;
  /** Whether the competitor's price is an offer. Absent when the user isn't sure. */
  isPromo?: boolean;
  comments?: string;
}

/** What the user notes about the product. While the form is open, the device keeps it apart from the item. */
export type Answers = Pick<
  IPreCollectionItem,
  'priceCompetitor' | 'picture' | 'isPromo' | 'comments'
>;

/**
 * Only the answers. Each of them is there, even as `undefined`: when they are spread over an item, an answer that the
 * user has taken back replaces the old one.
 */
export const answersOf = ({ priceCompetitor, picture, isPromo, comments }: Answers): Answers => ({
  priceCompetitor,
  picture,
  isPromo,
  comments,
});

/** Identifies an item. A collection has each product once. */
export const keyOf = ({ ean, sku, storeCode }: IProduct): string =>
  JSON.stringify([ean, sku, storeCode]);

/** The competitor's price as a number. */
export const parseCompetitorPrice = ({
  priceCompetitor,
}: IPreCollectionItem): number | undefined =>
  priceCompetitor ? Number(priceCompetitor.replace(',', '.')) : undefined;

/** Whether the item can be sent. */
export const isComplete = ({ picture, priceCompetitor }: IPreCollectionItem): boolean =>
  Boolean(picture && priceCompetitor);
