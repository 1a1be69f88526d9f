import { type Batch, runBatch } from '@mobile/feature-kit';
import type { ICompetitor, IStore } from '@mobile/ondra-br-common-components';
import type { ICompetitorPrice } from '../competitor-price';
import { type IPreCollectionItem, keyOf } from './pre-collection-item';
import { logCreated, PriceTaken, reportPrice } from './report-price';

interface SentItems extends Pick<Batch<IPreCollectionItem>, 'done' | 'failed'> {
  /** An open request with another price, or of another competitor, stood in the way of some. */
  taken?: PriceTaken;
  /** The new requests. */
  made: ICompetitorPrice[];
}

const DONE = { status: 200 };
const TAKEN = { status: 409 };

/** Sends what was seen at a competitor. What failed comes in the order of the answers. */
export async function sendItems(
  store: IStore,
  items: IPreCollectionItem[],
  competitor: ICompetitor,
): Promise<SentItems> {
  const answered: IPreCollectionItem[] = [];
  const made: ICompetitorPrice[] = [];
  let taken: PriceTaken | undefined;
  const report = async (item: IPreCollectionItem) => {
    try {
      const request = await reportPrice({ item, competitor, store, isCollected: true });
      if (request) made.push(request);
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
  for (const item of done) logCreated(store.id, item, competitor);
  const refused = answered.filter((item) => failed.includes(item));
  return { done, failed: [...refused, ...unsent], taken, made };
}
