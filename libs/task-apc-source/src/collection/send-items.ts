import { type Batch, runBatch } from '@mobile/feature-kit';
import { type ICompetitor, TasksClient } from '@mobile/ondra-br-common-components';
import { OTHER } from '../competitors/competitor';
import { createAlert, logCreated } from './create-alert';
import type { IPreCollectionItem } from './pre-collection-item';

interface SentItems extends Pick<Batch<IPreCollectionItem>, 'done' | 'failed'> {
  /** Some failed because another unlisted competitor has an open request for the same product. */
  areTaken: boolean;
}

/**
 * The service knows competitors by their id, which all that aren't listed have in common: the open request that it
 * speaks of may tell another one's price.
 */
async function isOwnRequest(
  storeId: string,
  { sku }: IPreCollectionItem,
  { _id, description }: ICompetitor,
): Promise<boolean | undefined> {
  if (_id !== OTHER) return true;
  const { status, data } = await TasksClient.findTasksByQuery(
    {
      store: storeId,
      type: 'apc',
      state: 'PENDING',
      sku: String(sku),
      competitor_id: OTHER,
      competitor_description: description,
    },
    0,
    1,
  );
  return status < 400 ? Boolean(data?.result.length) : undefined;
}

/** An open request for the same product and competitor is as good as a new one. What failed comes in the order of the answers. */
export async function sendItems(
  storeId: string,
  items: IPreCollectionItem[],
  competitor: ICompetitor,
): Promise<SentItems> {
  const answered: IPreCollectionItem[] = [];
  let areTaken = false;
  const create = async (item: IPreCollectionItem) => {
    try {
      const { status } = await createAlert(item, competitor);
      if (status !== 409) return { status };
      const isOwn = await isOwnRequest(storeId, item, competitor);
      areTaken ||= isOwn === false;
      return { status: isOwn ? 200 : status };
    } finally {
      answered.push(item);
    }
  };
  const { done, failed, unsent } = await runBatch(items, create, { order: 'together' });
  for (const item of done) logCreated(storeId, item, competitor);
  const refused = answered.filter((item) => failed.includes(item));
  return { done, failed: [...refused, ...unsent], areTaken };
}
