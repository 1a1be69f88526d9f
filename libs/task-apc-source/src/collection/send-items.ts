import { type Batch, runBatch } from '@mobile/feature-kit';
import type { ICompetitor } from '@mobile/ondra-br-common-components';
import { createAlert, logCreated } from './create-alert';
import type { IPreCollectionItem } from './pre-collection-item';

/** An open request for the same product and competitor is as good as a new one. */
const isCreated = ({ status }: { status: number }) => status < 400 || status === 409;

/** What failed comes in the order of the answers. */
export async function sendItems(
  storeId: string,
  items: IPreCollectionItem[],
  competitor: ICompetitor,
): Promise<Batch<IPreCollectionItem>> {
  const answered: IPreCollectionItem[] = [];
  const create = async (item: IPreCollectionItem) => {
    try {
      return await createAlert(item, competitor);
    } finally {
      answered.push(item);
    }
  };
  const { done, failed } = await runBatch(items, create, {
    order: 'together',
    isDone: isCreated,
  });
  for (const item of done) logCreated(storeId, item, competitor);
  return { done, failed: answered.filter((item) => failed.includes(item)) };
}
