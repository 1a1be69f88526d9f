import { type Batch, runBatch } from '@mobile/feature-kit';
import type { ICompetitor, IStore } from '@mobile/ondra-br-common-components';
import type { ICompetitorPrice } from '../competitor-price';
import { type IPreCollectionItem, keyOf } from './pre-collection-item';
import { logCreated, PriceTaken, reportPrice } from './report-price';

/** What became of the items of a collection. */
interface SentItems extends Pick<Batch<IPreCollectionItem>, 'done' | 'failed'> {
  /** Set when some items were refused because of an open request. */
  taken?: PriceTaken;
  /** The new requests. */
  made: ICompetitorPrice[];
}

/** What `runBatch` takes for a success, and for a refusal. */
const DONE = { status: 200 };
const TAKEN = { status: 409 };

interface Collected {
  store: IStore;
  items: IPreCollectionItem[];
  competitor: ICompetitor;
  /**
   * Takes an item off the device. Called as soon as the service has it, in case the app ends before the others are
   * sent.
   */
  leave(item: IPreCollectionItem): Promise<void>;
}

/** Sends the items of a collection. `failed` has those that stay: the refused ones first, then those not sent. */
export async function sendItems(collected: Collected): Promise<SentItems> {
  const { store, items, competitor, leave } = collected;
  const answered: IPreCollectionItem[] = [];
  const made: ICompetitorPrice[] = [];
  let taken: PriceTaken | undefined;
  const report = async (item: IPreCollectionItem) => {
    try {
      const request = await reportPrice({ item, competitor, store, isCollected: true });
      if (request) made.push(request);
      logCreated(store.id, item, competitor);
      await leave(item);
      return DONE;
    } catch (error) {
      if (!(error instanceof PriceTaken)) throw error;
      taken = error;
      return TAKEN;
    } finally {
      answered.push(item);
    }
  };
  const { done, failed, unsent } = await runBatch(items, report, { order: 'together', keyOf });
  const refused = answered.filter((item) => failed.includes(item));
  return { done, failed: [...refused, ...unsent], taken, made };
}
