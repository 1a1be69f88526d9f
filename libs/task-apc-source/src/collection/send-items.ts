import { type Batch, runBatch } from '@mobile/feature-kit';
import type { ICompetitor, IStore } from '@mobile/ondra-br-common-components';
import type { ICompetitorPrice } from '../competitor-price';
import { type IPreCollectionItem, keyOf } from './pre-collection-item';
import { logCreated, OpenRequestError, reportPrice } from './report-price';

/** What became of the items of a collection. */
interface SentItems extends Pick<Batch<IPreCollectionItem>, 'done' | 'failed'> {
  /** Set when all items that stay were refused because of open requests. */
  openRequest?: OpenRequestError;
  /** The new requests. */
  created: ICompetitorPrice[];
}

/** What `runBatch` takes for a success, and for a refusal. */
const SENT = { status: 200 };
const CONFLICT = { status: 409 };

interface CollectionToSend {
  store: IStore;
  items: IPreCollectionItem[];
  competitor: ICompetitor;
  /** Takes an item off the device, as soon as the service has it: the app may end before the others are sent. */
  removeFromDevice(item: IPreCollectionItem): Promise<void>;
}

/** `failed` has the items that stay: the refused ones first, then those not sent. */
export async function sendItems(collection: CollectionToSend): Promise<SentItems> {
  const { store, items, competitor, removeFromDevice } = collection;
  /** In the order of their answers, which the refused items keep on the list. */
  const answered: IPreCollectionItem[] = [];
  const created: ICompetitorPrice[] = [];
  const openRequests: OpenRequestError[] = [];
  const report = async (item: IPreCollectionItem) => {
    try {
      const request = await reportPrice({ item, competitor, store, acceptsOpenRequest: true });
      // `undefined` if an open request is as good. If it isn't, `OpenRequestError` was raised.
      if (request) created.push(request);
      logCreated(store.id, item, competitor);
      await removeFromDevice(item);
      return SENT;
    } catch (error) {
      if (!(error instanceof OpenRequestError)) throw error;
      openRequests.push(error);
      return CONFLICT;
    } finally {
      answered.push(item);
    }
  };
  const { done, failed, unsent } = await runBatch(items, report, { order: 'in parallel', keyOf });
  // `failed` also has the unsent items.
  const refused = answered.filter((item) => failed.includes(item));
  const [openRequest] = openRequests.length === failed.length ? openRequests : [];
  return { done, failed: [...refused, ...unsent], openRequest, created };
}

/** The items that stay, in their new order but as listed by now: our tills' price may have come meanwhile. */
export const keepFailed = (
  listed: IPreCollectionItem[],
  failed: IPreCollectionItem[],
): IPreCollectionItem[] =>
  failed.flatMap((item) => listed.find((other) => keyOf(other) === keyOf(item)) ?? []);
