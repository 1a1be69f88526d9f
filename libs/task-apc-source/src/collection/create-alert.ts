import {
  GoogleAnalytics,
  type ICompetitor,
  InjectorClient,
} from '@mobile/ondra-br-common-components';
import { type IPreCollectionItem, typedPrice } from './pre-collection-item';

/** Hands what was seen at a competitor to the central team. */
export const createAlert = (item: IPreCollectionItem, competitor?: ICompetitor) =>
  InjectorClient.create(item, 'apc', {
    origin: item.origin,
    pricePDV: item.pricePDV,
    competitorId: competitor?._id,
    competitorDescription: competitor?.description,
    priceCompetitor: typedPrice(item),
    picture: item.picture,
    isPromo: item.isPromo,
    comments: item.comments,
  });

export const logCreated = (storeId: string, { ean }: IPreCollectionItem, at?: ICompetitor): void =>
  void GoogleAnalytics.setLogEvent('TASK_APC_CREATE', 'CLICK', storeId, {
    ean: String(ean),
    competitor: at?.description,
  });
