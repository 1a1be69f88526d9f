import type { IProduct } from '@mobile/ondra-br-common-components';

/**
 * Stands for the list of a competitor's items. Items opened from there belong to the list; from any other page, the
 * form sends a single price at once.
 */
export const COLLECTION_ORIGIN = 'APC';

/** A product seen at a competitor, with what the user noted. Lies on the device until it is sent. */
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

/** What the user notes. While the form is open, the device keeps it apart from the item. */
export type Answers = Pick<
  IPreCollectionItem,
  'priceCompetitor' | 'picture' | 'isPromo' | 'comments'
>;

/**
 * Each answer is there, even as `undefined`: spread over an item, one that the user has taken back replaces the old
 * one.
 */
export const answersOf = ({ priceCompetitor, picture, isPromo, comments }: Answers): Answers => ({
  priceCompetitor,
  picture,
  isPromo,
  comments,
});

/** A collection has each product once. */
export const keyOf = ({ ean, sku, storeCode }: IProduct): string =>
  JSON.stringify([ean, sku, storeCode]);

export const parseCompetitorPrice = ({
  priceCompetitor,
}: IPreCollectionItem): number | undefined =>
  priceCompetitor ? Number(priceCompetitor.replace(',', '.')) : undefined;

export const isComplete = ({ picture, priceCompetitor }: IPreCollectionItem): boolean =>
  Boolean(picture && priceCompetitor);
